export function reportCrash(error: Error): void {
  console.error(error);
}
