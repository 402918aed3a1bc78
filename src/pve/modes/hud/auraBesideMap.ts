import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { type AuraEntryLook, auraEntry } from "@/cultivation/aura/auraEntry";
import type { Group } from "@/engine";

/** High enough above the foot of the stage for the bars. */
const PLACE = { right: 16, bottom: 300 };

/** The button of the role aura at the side of a camp or a boss, whose map must dispose it. */
export function auraBesideMap(look?: AuraEntryLook): Group {
  const button = auraEntry(PLACE, look);
  App.layer.addToLayer(button, Layer.Bars);
  return button;
}
