import { withAppBuildGradle, type ConfigPlugin } from 'expo/config-plugins';

/**
 * Signs releases with the store's upload key. The key and its passwords stay outside the project: the build
 * takes them from its environment or from Gradle's properties.
 */
const UPLOAD_KEY = `
def uploadSetting = { name -> findProperty(name) ?: System.getenv(name) }
def uploadKeyStore = uploadSetting('ANDROID_UPLOAD_KEYSTORE')
if (uploadKeyStore) {
    android {
        signingConfigs {
            upload {
                storeFile rootDir.parentFile.toPath().resolve(uploadKeyStore).toFile()
                storePassword uploadSetting('ANDROID_UPLOAD_KEYSTORE_PASSWORD')
                keyAlias uploadSetting('ANDROID_UPLOAD_KEY_ALIAS')
                keyPassword uploadSetting('ANDROID_UPLOAD_KEY_PASSWORD')
            }
        }
        buildTypes {
            release {
                signingConfig = signingConfigs.upload
            }
        }
    }
}
gradle.taskGraph.whenReady { tasks ->
    if (!uploadKeyStore && tasks.hasTask(':app:bundleRelease')) {
        throw new GradleException('The store takes no bundle without its upload key: set ANDROID_UPLOAD_KEYSTORE.')
    }
}
`;

const withUploadKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (project) => {
    project.modResults.contents += UPLOAD_KEY;
    return project;
  });

export default withUploadKey;
