/** A picked file or captured picture. If it is already stored on the server, its content is missing. */
export type PickedFile = {
  uri: string;
  name?: string;
  /** The name to show if `name` is a generated one */
  shownName?: string;
  /** MIME type */
  type?: string;
  /** The content as a data URL. Empty if the camera returned none. */
  base64?: string;
  extension?: string;
  /**
   * Set if the file is already stored on the server: its name or URL in the record, while `uri` is the URL that shows
   * it. The record gets this value back unchanged, and the file isn't uploaded again.
   */
  storedAs?: string;
};
