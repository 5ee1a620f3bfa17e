/** A picked or captured image. One that is stored on the server already has its address only. */
export type PickedFile = {
  uri: string;
  name?: string;
  /** For people, when the name was made up. */
  shownName?: string;
  /** MIME type */
  type?: string;
  /** The content as a data URL; empty when the camera gave none. */
  base64?: string;
  extension?: string;
  /** Under which address a record holds the file; `uri` then shows it. It goes back as it was, and isn't uploaded again. */
  storedAs?: string;
};
