// Has to run before all else that may use gestures.
import "react-native-gesture-handler";
