/*
 * Draws a button for each entry of `mistakes`; a press calls its function and keeps the result in
 * state, to be drawn below the buttons. A mistake can therefore show at different moments: during
 * the call, later in a timer, promise or request that the call left behind, or only when the
 * returned element is drawn.
 */
import { registerRootComponent } from 'expo';
import { getStringAsync } from 'expo-clipboard';
import { createElement, type ReactNode, useState } from 'react';
import { Pressable, Text, View } from 'react-native';

/** An app that does one thing wrong for each button. It shows that the played phones notice. */

const mistakes: Record<string, () => ReactNode> = {
  'a bare text': () => createElement(View, null, 'Hola'),
  'a length with a unit': () => <View style={{ width: '10px' as never }} />,
  'a size that is no number': () => <Text style={{ fontSize: Number.NaN }}>Hola</Text>,
  'a font that was never loaded': () => <Text style={{ fontFamily: 'Unknown' }}>Hola</Text>,
  "a browser's API": () => localStorage.getItem('key'),
  'a built-in that Hermes lacks': () => ['b', 'a'].toSorted().map((key) => <View key={key} />),
  'a method that is not played': () => void getStringAsync().catch(() => {}),
  'an error in a timer': () => void setTimeout(() => JSON.parse('{')),
  'a rejection that nobody handles': () => void Promise.reject(new Error('Refused')),
  'a warning': () => void console.warn('Careful'),
  'a request to the outside': () => void fetch('https://example.com').catch(() => {}),
};

function FaultyApp() {
  // Entries written with `void` give undefined, so pressing them also takes an element drawn
  // earlier off the screen.
  const [drawn, setDrawn] = useState<ReactNode>();
  return (
    <View style={{ paddingTop: 100 }}>
      {Object.entries(mistakes).map(([name, make]) => (
        <Pressable key={name} onPress={() => setDrawn(make())}>
          <Text>{name}</Text>
        </Pressable>
      ))}
      {drawn}
    </View>
  );
}

registerRootComponent(FaultyApp);
