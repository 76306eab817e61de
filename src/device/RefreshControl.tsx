/** The system's own pull-to-refresh of a scroll view. */
export { RefreshControl } from 'react-native';
