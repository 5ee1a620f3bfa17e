import { type PickedFile } from '@/core/device/pickedFile';
import { pickImages } from '@/platform/imagePicker';
import { ImageSourceDialog } from './ImageSourceDialog';
import { galleryFile, PICTURE_QUALITY } from './pickedFile';

type Props = { isVisible: boolean; onClose: () => void; onResult: (file: PickedFile) => void };

/** Lets the user take a picture with the camera or choose one from the gallery. */
export function FileChooseOptionDialog({ isVisible, onClose, onResult }: Props) {
  const deliver = (file: PickedFile) => {
    onResult(file);
    onClose();
  };

  const chooseFromGallery = async () => {
    try {
      const [image] = await pickImages(1, PICTURE_QUALITY);
      if (image) deliver(galleryFile(image));
    } catch (error) {
      console.warn('No picture from the gallery:', error);
    }
  };

  return (
    <ImageSourceDialog
      isVisible={isVisible}
      onClose={onClose}
      onCapture={deliver}
      onGallery={() => void chooseFromGallery()}
    />
  );
}
