import { type ExpoConfig } from 'expo/config';
import { withGradleProperties } from 'expo/config-plugins';

const JVM_ARGUMENTS = 'org.gradle.jvmargs';

/** A release of this size needs more memory for classes than the template's 512 MB. */
export const withGradleMemory = (config: ExpoConfig) =>
  withGradleProperties(config, project => {
    project.modResults = [
      ...project.modResults.filter(entry => entry.type !== 'property' || entry.key !== JVM_ARGUMENTS),
      { type: 'property', key: JVM_ARGUMENTS, value: '-Xmx4096m -XX:MaxMetaspaceSize=1536m' },
    ];
    return project;
  });
