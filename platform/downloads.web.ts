/** Does nothing, because in a browser `shareFile` already downloads the file. */
export async function addToDownloads(_uri: string, _name: string): Promise<boolean> {
  return true;
}
