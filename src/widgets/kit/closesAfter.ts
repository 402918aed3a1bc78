import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { type Cancel, type TextField, ticker } from "@/engine";

/** Closes a view by itself, and tells all along how soon. The count rests while a pop-up or a show covers the view. */
export function closesAfter(seconds: number, label: TextField, close: () => void, textKey = "closes_itself"): Cancel {
  let left = seconds;
  const tell = () => label.set({ richText: Language.getString(textKey, left) });
  tell();
  return ticker.every(1000, () => {
    if (!label.visibleOnStage || App.layer.isBehindBackdrop(label)) return;
    if (--left > 0) tell();
    else close();
  });
}
