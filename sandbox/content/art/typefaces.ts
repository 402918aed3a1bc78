import { createRequire } from "node:module";

const FILES = {
  regular: "noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf",
  bold: "noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf",
  serif: "noto-serif-sc/700Bold/NotoSerifSC_700Bold.ttf",
  /** The two black weights are for lettering in pictures; the client never loads them. */
  heavy: "noto-sans-sc/900Black/NotoSansSC_900Black.ttf",
  heavySerif: "noto-serif-sc/900Black/NotoSerifSC_900Black.ttf",
};

export type Typeface = keyof typeof FILES;

export function typefaceFile(typeface: Typeface): string {
  return createRequire(import.meta.url).resolve(`@expo-google-fonts/${FILES[typeface]}`);
}
