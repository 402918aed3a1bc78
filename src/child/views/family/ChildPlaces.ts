/*
 * Fills a horizontal list with one entry for each work place, joined from three sources: the place
 * numbers, the family record of who works where, and the row whose conditions open the place. A
 * birth or a gate event builds the entries anew, and ChildFightItem draws them.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GATE_EVENTS, isopen } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { spacing } from "@/widgets/theme";
import { ChildSwitch, WORK_PLACES } from "../../model/protocol";
import { workPrivilege } from "../../model/rules";
import { ChildFightItem } from "./ChildFightItem";

const placesSkin = skin("ChildPlaces", () => {
  const childList = list({ renderer: ChildFightItem, horizontal: true, gap: spacing.sm });
  return { root: childList, parts: { childList } };
});

/** The places at work, with the children who fill them. */
export class ChildPlaces extends BaseUI<PartsOf<typeof placesSkin>> {
  constructor() {
    super("ChildPlaces", placesSkin);
  }

  protected override initData(): void {
    this.visible = isopen(ChildSwitch.Main, false);
    this.refreshOn([GEvent.CHILD_BIRTH, ...GATE_EVENTS], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { work } = App.child.family.record;
    // A place missing from the work record looks up child 0. It is listed all the same, since a
    // free place still has to show its plus sign or lock.
    this.parts.childList.items = WORK_PLACES.map((index) => ({
      index,
      child: App.child.getChild(work[index] ?? 0),
      priTemp: workPrivilege(index),
    }));
  }
}

export const childPlaces = builder(ChildPlaces);
