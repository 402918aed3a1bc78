/*
 * Hands the slot page's guides and red point checks to the shared registries, and extends the
 * types of those registries to match.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import type { DisplayObject } from "@/engine";
import { NoviceNodeSkgmActive, NoviceNodeSkgmStep, NoviceNodeSkgmUpBattle, NoviceNodeSkgmUpgrade } from "./guideNodes";
import { slotChecks } from "./redPoints";

/**
 * An interface can extend a named type but not a `typeof` expression, hence the alias.
 */
type SlotChecks = typeof slotChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends SlotChecks {}
}
/**
 * The order within a report matters: the guides pick a control by its index after the step number,
 * so that in step 1 `onekeyBtn` is 0, `activeBtn` 2 and `upBtn` 3.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Shikigami]:
      | [step: 1, onekeyBtn: DisplayObject, figure: DisplayObject, activeBtn: DisplayObject, upBtn: DisplayObject]
      | [step: 2, stepBtn: DisplayObject, canStepUp: boolean, activeBtn: DisplayObject]
      /** The result of a step has been closed. */
      | [step: 3];
  }
}

export default defineFeature({
  guides: {
    [GuideId.SkgmActive]: NoviceNodeSkgmActive,
    [GuideId.SkgmUpgrade]: NoviceNodeSkgmUpgrade,
    [GuideId.SkgmStep]: NoviceNodeSkgmStep,
    [GuideId.SkgmUpBattle]: NoviceNodeSkgmUpBattle,
  },
  register: () => addRedPointChecks(slotChecks),
});
