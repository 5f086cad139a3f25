// Guest identities are made from secure random bytes, so their source is loaded before anything else.
import '@/platform/random';
import '@/data/telemetry/processStart';
import 'react-native-gesture-handler';
// Notes the first launch of a fresh install before anything else is stored.
import '@/data/updates/hotUpdate';
import { registerRootComponent } from 'expo';

import ArcadeApp from '@/app/ArcadeApp';

registerRootComponent(ArcadeApp);
