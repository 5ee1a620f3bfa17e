/** Props of the phone's signature pad, which is a web page of its library. */
export const signaturePage = {
  imageType: 'image/jpeg',
  // Hides the page's own frame, buttons and footer.
  webStyle: `
  .m-signature-pad { position: absolute; inset: 0; margin: 0; border: none; box-shadow: none; }
  .m-signature-pad--body { inset: 0; border: none; }
  .m-signature-pad--footer { display: none; }
  body, html { width: 100%; height: 100%; }
`,
  webviewProps: {
    // The page loses its painted background whenever it is resized, and a JPEG would be black there, so paint it again.
    injectedJavaScript:
      'new ResizeObserver(() => { if (signaturePad.isEmpty()) signaturePad.clear(); }).observe(canvas); true;',
  },
} as const;
