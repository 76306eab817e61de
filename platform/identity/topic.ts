import { topic } from '../base/topic';
import { identityControls } from './controls';
import { identityRoutes } from './routes';

/** Who the users are, and the reviewer who looks at it. */
export const identity = topic({ routes: identityRoutes, controls: identityControls });
