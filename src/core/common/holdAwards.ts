import type { DisplayObject } from "@/engine";
import { App } from "../App";

/**
 * Keeps the reward box from covering what is on show: it opens once that is disposed, or earlier by the function
 * that this answers.
 */
export function holdAwards(show: DisplayObject): () => void {
  let isHeld = true;
  const release = () => {
    if (isHeld) App.common.showHeldAwards();
    isHeld = false;
  };
  App.common.isSaveAwardList = true;
  show.own(release);
  return release;
}
