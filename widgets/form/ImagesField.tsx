import { type ComponentProps } from 'react';
import { type PickedFile } from '@/core/device/pickedFile';
import { actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart } from '@/core/screen/screenStore';
import { UploadImages } from '@/widgets/media/UploadImages';
import { FieldAnchor } from './FieldAnchor';
import { type SectionField } from './sectionField';

type ImagesFieldProps<Name extends string> = SectionField<Name, PickedFile[]> &
  Omit<ComponentProps<typeof UploadImages>, 'selectedImages' | 'onResult'>;

/** A field for the pictures in a form's section. */
export function ImagesField<Name extends string>({
  section,
  onChange,
  name,
  ...row
}: ImagesFieldProps<Name>) {
  const images = usePart(section, state => state[name]);
  return (
    <FieldAnchor name={name}>
      <UploadImages
        {...row}
        onResult={files => onChange(actionNamedAfter(name), files)}
        selectedImages={images}
      />
    </FieldAnchor>
  );
}
