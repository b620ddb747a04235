import * as React from "react";
import { Pressable, type PressableProps } from "react-native";

/**
 * Takes the taps that go beside what stands on it. Screen readers and keyboards don't notice it: they would else take
 * everything on it for one button.
 */
export const Ground = (props: PressableProps) => <Pressable {...props} accessible={false} tabIndex={-1} />;
