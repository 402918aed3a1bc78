import { Language } from "@/core/text/Language";
import { type Cancel, type TextField, ticker } from "@/engine";

/** Closes a view by itself, and tells all along how soon. */
export function closesAfter(seconds: number, label: TextField, close: () => void, textKey = "closes_itself"): Cancel {
  let left = seconds;
  const tell = () => label.set({ richText: Language.getString(textKey, left) });
  tell();
  return ticker.every(1000, () => (--left > 0 ? tell() : close()));
}
