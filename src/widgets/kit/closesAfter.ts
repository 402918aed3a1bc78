import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { type Cancel, Container, type TextField, ticker } from "@/engine";

/** Closes a view by itself, and tells all along how soon. The count rests while a later pop-up covers the view. */
export function closesAfter(seconds: number, label: TextField, close: () => void, textKey = "closes_itself"): Cancel {
  let left = seconds;
  const tell = () => label.set({ richText: Language.getString(textKey, left) });
  tell();
  return ticker.every(1000, () => {
    if (isCovered(label)) return;
    if (--left > 0) tell();
    else close();
  });
}

function isCovered(label: TextField): boolean {
  const { popLayer } = App.layer;
  const { topModal } = popLayer;
  return popLayer.contains(label) && topModal instanceof Container && !topModal.contains(label);
}
