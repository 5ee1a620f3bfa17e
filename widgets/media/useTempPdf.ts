import { useEffect, useState } from 'react';
import { deleteTempFile, writeBase64ToTempFile } from './fileSharing';

/**
 * Writes a PDF's content to a temporary file and returns the file's URL. The file is deleted once it is no longer
 * shown. Returns undefined while the file is being written, and an empty text if that fails.
 */
export function useTempPdf(content: string | undefined): string | undefined {
  const [written, setWritten] = useState<{ content: string; uri: string }>();

  useEffect(() => {
    if (!content) return;
    let isWanted = true;
    let file = '';
    writeBase64ToTempFile(content)
      .then(uri => {
        if (!isWanted) return void deleteTempFile(uri);
        file = uri;
        setWritten({ content, uri });
      })
      .catch((error: unknown) => {
        console.warn('The PDF can’t be kept for viewing:', error);
        if (isWanted) setWritten({ content, uri: '' });
      });
    return () => {
      isWanted = false;
      if (file) void deleteTempFile(file);
    };
  }, [content]);

  return written?.content === content ? written?.uri : undefined;
}
