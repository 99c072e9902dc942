import { TextInput } from "react-native";

export { TextInput };

// React Native takes the focus from a field by this as soon as a list or form around it scrolls. On a phone a
// finger does that, but a browser also does, to show what is being typed.
TextInput.State.blurTextInput = () => undefined;
