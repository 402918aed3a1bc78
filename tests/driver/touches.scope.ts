import { Component, type DisplayObject, List } from "@/engine";
import { GoodsItemView } from "@/widgets/items/GoodsItemView";
import { SmallIcon } from "@/widgets/items/SmallIcon";
import { currentStage } from "./page/currentStage";
import { centreOf, coverAt, findAll } from "./page/find";
import { clipper, lineage, pathOf, shownWithin } from "./page/tree";
import type { Target } from "./Target";

declare module "./page/scope" {
  interface Scope {
    deadControls: typeof deadControls;
    doubledTips: typeof doubledTips;
  }
}

/** What is higher fills a page, and hears taps only to hurry an effect or to close. */
const HIGHEST_CONTROL = 0.5;

/**
 * The controls whose middle belongs to a neighbour, so that they are tapped in vain. What a pop-up hides is not meant,
 * nor what lies behind one of the `panels`.
 */
export function deadControls(panels: readonly Target[]): string[] {
  const screen = currentStage().getBounds();
  const unfolded = new Set(panels.flatMap(findAll));
  const clipped = clipper();
  return shownWithin(currentStage()).flatMap((object) => {
    if (!isControl(object)) return [];
    const middle = centreOf(object);
    const cover = clipped(object, screen).contains(middle.x, middle.y) && coverAt(object, middle);
    if (!cover || !shareAView(object, cover) || lineage(cover).some((it) => unfolded.has(it))) return [];
    return [`${pathOf(object)} is dead beneath ${pathOf(cover)}`];
  });
}

/** The icons of prices and the like that open a tip, while the same tap sets off the control around them. */
export function doubledTips(): string[] {
  const stage = currentStage();
  return shownWithin(stage).flatMap((icon) => {
    if (!(icon instanceof SmallIcon)) return [];
    const { x, y } = centreOf(icon);
    if (stage.touchTargetAt(x, y) !== icon) return [];
    const isControl = (it: DisplayObject) => it.answersTap && it.height < stage.stageHeight * HIGHEST_CONTROL;
    const control = lineage(icon.parent).find(isControl);
    return control ? [`${pathOf(icon)} opens its tip at the tap that ${pathOf(control)} answers`] : [];
  });
}

/** Pictures and groups may pass a tap on to what lies over them, and goods only tell what they are. */
function isControl(object: DisplayObject): boolean {
  if (!(object instanceof Component) || object instanceof GoodsItemView || !object.touchEnabled) return false;
  return object.answersTap || (object.parent instanceof List && object.parent.answersTap);
}

function shareAView(first: DisplayObject, second: DisplayObject): boolean {
  const above = lineage(first);
  return lineage(second).some((it) => it instanceof Component && above.includes(it));
}
