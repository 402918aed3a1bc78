import type { XY } from "@/core/utils/GMath";
import { DropView } from "./DropView";
import type { DropRecord } from "./protocol";

export const DropAction = {
  /** Lets goods fall on the map after a delay. The caller disposes the view, or lets it fly to a unit. */
  delayDo(drop: DropRecord, from: XY, to: XY, delay = 0): DropView {
    const view = new DropView(drop);
    view.fall(from, to, delay);
    return view;
  },
};
