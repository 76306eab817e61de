import { AppRegistry, Text } from 'react-native';

/** What start-up costs before an app has done anything. */
AppRegistry.registerComponent('empty', () => () => <Text>Empty</Text>);
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') });
