/** Sharing already puts a file among the browser's downloads. */
export async function addToDownloads(_uri: string, _name: string): Promise<boolean> {
  return true;
}
