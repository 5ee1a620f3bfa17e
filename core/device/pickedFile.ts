/** A picked file or captured picture. One that is already stored on the server comes without its content. */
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
   * The name or URL under which a record stores the file, while `uri` is the URL that shows it. It is sent back
   * unchanged, and the file isn't uploaded again.
   */
  storedAs?: string;
};
