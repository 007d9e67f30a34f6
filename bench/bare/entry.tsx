/*
 * Shows a navigator with one screen of two inputs and a button, bundled by buildBareApp as the
 * yardstick page.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { Pressable, Text, TextInput, View } from 'react-native';

const Stack = createNativeStackNavigator();

/**
 * openForm waits for the label 비밀번호 and noteForm for the first input, so the form needs both.
 */
function Form() {
  return (
    <View>
      <TextInput aria-label="휴대폰 번호" />
      <TextInput aria-label="비밀번호" />
      <Pressable accessibilityRole="button">
        <Text>로그인</Text>
      </Pressable>
    </View>
  );
}

/** The least that the same libraries need to show a form. */
registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="Login" component={Form} />
    </Stack.Navigator>
  </NavigationContainer>
));
