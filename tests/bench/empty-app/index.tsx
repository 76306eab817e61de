import { AppRegistry, Text } from 'react-native';

/** Minimal app, as the baseline for measuring start-up. */
AppRegistry.registerComponent('empty', () => () => <Text>Empty</Text>);
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') });
