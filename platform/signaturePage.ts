/** Props of the phone's signature pad. The library displays the pad as a web page, which these props adapt. */
export const signaturePage = {
  imageType: 'image/jpeg',
  // Hides the web page's own frame, buttons and footer.
  webStyle: `
  .m-signature-pad { position: absolute; inset: 0; margin: 0; border: none; box-shadow: none; }
  .m-signature-pad--body { inset: 0; border: none; }
  .m-signature-pad--footer { display: none; }
  body, html { width: 100%; height: 100%; }
`,
  webviewProps: {
    // Resizing the web page removes the pad's white background, and the JPEG would be black. If the pad is still empty,
    // `clear` paints the background again.
    injectedJavaScript:
      'new ResizeObserver(() => { if (signaturePad.isEmpty()) signaturePad.clear(); }).observe(canvas); true;',
  },
} as const;
