// Guest identities are made from secure random bytes, so their source is loaded before anything else.
import '@/platform/random';
import '@/data/telemetry/processStart';
import 'react-native-gesture-handler';
import { registerRootComponent } from 'expo';

import ArcadeApp from '@/app/ArcadeApp';
import { runStartUpSteps } from '@/app/startUp';
import { FIRST_STEPS } from '@/app/startUpSteps';

runStartUpSteps(FIRST_STEPS);
registerRootComponent(ArcadeApp);
