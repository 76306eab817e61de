import { topic } from '../base/topic';
import { departureControls } from './controls';
import { departureRoutes } from './routes';

/** Deleting the account, and moving to another organisation. */
export const departure = topic({ routes: departureRoutes, controls: departureControls });
