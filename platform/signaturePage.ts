/** What the phone's signature pad, a web page of its library, is given. */
export const signaturePage = {
  imageType: 'image/jpeg',
  // The page brings its own frame, buttons and footer.
  webStyle: `
  .m-signature-pad { position: absolute; inset: 0; margin: 0; border: none; box-shadow: none; }
  .m-signature-pad--body { inset: 0; border: none; }
  .m-signature-pad--footer { display: none; }
  body, html { width: 100%; height: 100%; }
`,
  webviewProps: {
    // The page wipes its painted ground whenever it takes its size. A JPEG would show black in its place.
    injectedJavaScript:
      'new ResizeObserver(() => { if (signaturePad.isEmpty()) signaturePad.clear(); }).observe(canvas); true;',
  },
} as const;
