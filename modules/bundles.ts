import { AppRegistry } from "react-native";

AppRegistry.registerComponent("main", () => () => null);
