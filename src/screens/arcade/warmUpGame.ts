import { FadeIn } from 'react-native-reanimated';

import { CoverFlight } from '@/ui/covers/CoverFlight';

import { RunningGame } from './RunningGame';

/** Runs the code of a game's page, so that the first tap on a game finds it ready. */
export const warmUpGame = (): void => void [CoverFlight, RunningGame, FadeIn];
