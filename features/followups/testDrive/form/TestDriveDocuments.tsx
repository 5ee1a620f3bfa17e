import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { UploadFileV1 } from '@/widgets/media/UploadFileV1';
import { space } from '@/widgets/theme/tokens';
import { type TestDriveForm } from './testDriveForm';

const documents = [
  {
    field: 'TEST_DRIVE_DOCUMENT1',
    type: 'idProofType1Value',
    types: 'idProofType1List',
    typeLabel: 'testDriveDetails.placeholders.selectIdType1',
    number: 'idProofType1Number',
    picture: 'idProof1Document',
    pictureFor: 'ID_PROOF_1_DOCUMENT',
  },
  {
    field: 'TEST_DRIVE_DOCUMENT2',
    type: 'idProofType2Value',
    types: 'idProofType2List',
    typeLabel: 'testDriveDetails.placeholders.selectIdType2',
    number: 'idProofType2Number',
    picture: 'idProof2Document',
    pictureFor: 'ID_PROOF_2_DOCUMENT',
  },
] as const;

type TestDriveDocumentsProps = { form: TestDriveForm; disabled?: boolean };

/** The fields for the documents with which customers prove who they are. Only the first document can be required. */
export const TestDriveDocuments = (props: TestDriveDocumentsProps) =>
  documents
    .filter(({ field }) => isOn(field))
    .map(document => <IdProof {...props} document={document} key={document.field} />);

type IdProofProps = TestDriveDocumentsProps & { document: (typeof documents)[number] };

function IdProof({ form, disabled, document }: IdProofProps) {
  const { details, onTestDriveDetailsChange } = form;
  const picture = usePart(details, drive => drive[document.picture]);
  const isMandatory = document.field === 'TEST_DRIVE_DOCUMENT1' && isRequired(document.field);
  function choosePicture() {
    onTestDriveDetailsChange('FILE_CHOOSE_TYPE', document.pictureFor);
    onTestDriveDetailsChange('IS_SELECT_IMAGE_MODAL_VISIBLE', true);
  }
  return (
    <AdaptiveGrid>
      <ChoiceField
        section={details}
        onChange={onTestDriveDetailsChange}
        name={document.type}
        options={document.types}
        label={t(document.typeLabel)}
        mandatory={isMandatory}
        disabled={disabled}
        testID={`test-drive-${document.type}-dropdown`}
      />
      <TextField
        section={details}
        onChange={onTestDriveDetailsChange}
        name={document.number}
        label={t('testDriveDetails.placeholders.enterIdNumber')}
        mandatory={isMandatory}
        disabled={disabled}
        testID={`test-drive-${document.number}-input`}
      />
      {isOn('TEST_DRIVE_DOCUMENT_PICKUP') && (
        <View style={styles.besideFields}>
          <View>
            <UploadFileV1 disabled={disabled} onClick={choosePicture} uploadedFile={picture} />
          </View>
        </View>
      )}
    </AdaptiveGrid>
  );
}

const styles = StyleSheet.create({
  // Aligns the upload button with the text fields if the screen is wide enough to show them side by side
  besideFields: { flexGrow: 1, justifyContent: 'flex-end', paddingBottom: space.md },
});
