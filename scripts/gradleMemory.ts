import { type ExpoConfig } from 'expo/config';
import { withGradleProperties } from 'expo/config-plugins';

const JVM_ARGUMENTS = 'org.gradle.jvmargs';

/**
 * Raises Gradle's memory limits: 512 MB for classes, as in the template, is too little to build a release of this app.
 */
export const withGradleMemory = (config: ExpoConfig) =>
  withGradleProperties(config, project => {
    project.modResults = [
      ...project.modResults.filter(entry => entry.type !== 'property' || entry.key !== JVM_ARGUMENTS),
      { type: 'property', key: JVM_ARGUMENTS, value: '-Xmx4096m -XX:MaxMetaspaceSize=1536m' },
    ];
    return project;
  });
