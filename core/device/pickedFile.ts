/** A file or photo that the user has added to a form. If it is already stored on the server, `base64` is missing. */
export type PickedFile = {
  uri: string;
  name?: string;
  /** The name to show if `name` is a generated one */
  shownName?: string;
  /** MIME type */
  type?: string;
  /** The content as a data URL. Empty if the camera or the gallery returned no content. */
  base64?: string;
  extension?: string;
  /**
   * Set if the file is already stored on the server: the name or URL that the record contains for it. When the form is
   * saved, this value is sent back instead of uploading the file again. To show the file, use `uri`.
   */
  storedAs?: string;
};
