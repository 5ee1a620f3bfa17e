/*
 * Shows the widgets for signatures, images, files, maps and documents, using content made in the
 * code instead of fetched. Signature, images and file are kept in local state, whereas documents
 * travel through the app store: a button dispatches the PDF data, and the viewer at the bottom,
 * which gets no properties, is where it is shown. The PDFs are built as text and turned into
 * Base64 for the viewer or for sharing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { type PickedFile } from '@/core/device/pickedFile';
import { setPdfData } from '@/core/store/app';
import { useAppDispatch } from '@/core/store/store';
import { Button } from '@/widgets/buttons/Button';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { CaptureDigitalSignature } from '@/widgets/media/CaptureDigitalSignature';
import { FileChooseOptionDialog } from '@/widgets/media/FileChooseOptionDialog';
import { writeAndShareBase64File } from '@/widgets/media/fileSharing';
import { GoogleMapButton } from '@/widgets/media/GoogleMapButton';
import { ImageViewer } from '@/widgets/media/ImageViewer';
import { ImageWithLoader } from '@/widgets/media/ImageWithLoader';
import { PDFViewerComponent } from '@/widgets/media/PDFViewerComponent';
import { UploadFileV1 } from '@/widgets/media/UploadFileV1';
import { UploadImages } from '@/widgets/media/UploadImages';
import { Text } from '@/widgets/theme/Text';

/**
 * The SVG has to be percent-encoded, because its quotes, spaces and angle brackets aren't allowed
 * as they stand in a data URL.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"><rect width="400" height="300" fill="teal"/></svg>',
)}`;

export default function Media() {
  // The buttons send three shapes of data: a single Base64 document, a list of three documents
  // with data URLs, and an empty list. Each dispatch is meant to take the place of what the viewer
  // showed before.
  const dispatch = useAppDispatch();
  const [signature, setSignature] = useState('');
  const [images, setImages] = useState<PickedFile[]>([]);
  // Undefined until a file has been picked. Only the first upload box receives it; the second is
  // disabled and stays empty.
  const [file, setFile] = useState<PickedFile>();
  // Either upload box would open the same dialog, which hands its result to setFile and is closed
  // by clearing this flag.
  const [isChoosing, setChoosing] = useState(false);
  const [isImageOpen, setImageOpen] = useState(false);

  return (
    <ScrollViewWrapper contentContainerStyle={{ padding: 20, gap: 20 }}>
      <CaptureDigitalSignature imageUrl={signature} onDigitalSignatureCapture={setSignature} />
      <UploadImages selectedImages={images} onResult={setImages} selectionLimit={3} />
      <View style={{ flexDirection: 'row', gap: 10 }}>
        <UploadFileV1 onClick={() => setChoosing(true)} uploadedFile={file} />
        <UploadFileV1 onClick={() => setChoosing(true)} disabled />
      </View>
      <FileChooseOptionDialog isVisible={isChoosing} onClose={() => setChoosing(false)} onResult={setFile} />
      <GoogleMapButton
        addressInformation={{ isGoogleMapEnabled: true }}
        type="BILLING_ADDRESS"
        navigateToAddressPage={() => {}}
      />

      <ImageWithLoader imageStyle={{ height: 80 }} uri={picture} />
      <Button onPress={() => setImageOpen(true)}>ImageViewer</Button>
      <ImageViewer imageUri={picture} isOpen={isImageOpen} onClose={() => setImageOpen(false)} />

      <Text weight="bold">Documents</Text>
      <Button onPress={() => dispatch(setPdfData({ type: 'base64', url: btoa(pdfPage('A quotation')) }))}>
        From Base64
      </Button>
      <Button
        onPress={() =>
          dispatch(
            setPdfData(
              ['First', 'Second', 'Third'].map(name => ({
                type: 'pdf',
                url: `data:application/pdf;base64,${btoa(pdfPage(`${name} brochure`))}`,
              })),
            ),
          )
        }
      >
        Three brochures
      </Button>
      <Button onPress={() => dispatch(setPdfData([]))}>Without a URL</Button>
      <Button onPress={() => void writeAndShareBase64File(btoa(pdfPage('Shared')), 'Lead Export 01.pdf')}>
        Share
      </Button>
      <View style={{ height: 600, borderWidth: 1 }}>
        <PDFViewerComponent />
      </View>
    </ScrollViewWrapper>
  );
}

/**
 * Returns a minimal PDF: one page with one line of text. It has no cross-reference table, because PDF viewers rebuild a
 * missing one.
 */
function pdfPage(text: string): string {
  // The drawing commands: 36-point text starting 60 points from the left and 700 from the bottom
  // of a page 842 points high. The text goes between the parentheses unescaped, so callers must
  // pass plain ASCII without parentheses or backslashes. ASCII also keeps the character count
  // equal to the byte count that /Length needs: 'Shared' gives 31 + 6 = 37.
  const line = `BT /F1 36 Tf 60 700 Td (${text}) Tj ET`;
  // The objects refer to each other by number, from the trailer to catalog 1, page tree 2, page 3
  // and its content 4, so renumbering one means changing its references too. The version header
  // has to stay first. Joining with line breaks puts the content on a line of its own between
  // stream and endstream.
  return [
    '%PDF-1.4',
    '1 0 obj <</Type /Catalog /Pages 2 0 R>> endobj',
    '2 0 obj <</Type /Pages /Kids [3 0 R] /Count 1>> endobj',
    '3 0 obj <</Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R',
    '/Resources <</Font <</F1 <</Type /Font /Subtype /Type1 /BaseFont /Helvetica>>>>>>>> endobj',
    `4 0 obj <</Length ${line.length}>> stream`,
    line,
    'endstream endobj',
    'trailer <</Root 1 0 R>>',
  ].join('\n');
}
