import { withMainActivity, type ConfigPlugin } from 'expo/config-plugins';

const CREATION = 'super.onCreate(null)';

/** A link that has opened its game doesn't open it again when Android rebuilds the app. */
const withFreshLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(CREATION)) throw new Error(`MainActivity has no "${CREATION}".`);
    mod.modResults.contents = contents.replace(
      CREATION,
      `arcade.device.forgetUsedLink(this, savedInstanceState)\n    ${CREATION}`,
    );
    return mod;
  });

export default withFreshLinks;
