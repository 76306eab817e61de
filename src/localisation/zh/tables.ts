import { common } from './common';
import { community } from './community';
import { components } from './components';
import { compute } from './compute';
import { game } from './game';
import { login } from './login';
import { message } from './message';
import { order } from './order';
import { payment } from './payment';
import { project } from './project';
import { register } from './register';
import { settings } from './settings';
import { system } from './system';
import { tabbar } from './tabbar';
import { trade } from './trade';
import { user } from './user';
import { welcome } from './welcome';

export const tables = {
  common,
  welcome,
  user,
  settings,
  login,
  register,
  community,
  payment,
  order,
  project,
  system,
  tabbar,
  message,
  trade,
  game,
  compute,
  components,
};
