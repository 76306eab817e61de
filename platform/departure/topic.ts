import { topic } from '../base/topic';
import { departureControls } from './controls';
import { departureRoutes } from './routes';

/** Account deletion and moves to another organisation. */
export const departure = topic({ routes: departureRoutes, controls: departureControls });
