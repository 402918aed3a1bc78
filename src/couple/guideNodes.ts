/*
 * Describes two guided tours through the couple's screens as lists of steps. Each begins with a
 * condition on the player's state, enters by the same button on the bottom bar, and then taps
 * controls that the views report under a `GuideView` and a step number. `CpView` reports step 1 of
 * the couple's page, with the wall button in second place, hence the index 1.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { TextInput } from "@/engine";
import { above, act, controlOf, enterByGrouped, type GuideStep, NoviceRoute, onlyIf, tap } from "@/guide/route";
import { BottomToolsBar } from "@/mainui/bars/BottomToolsBar";
import { NpcStage } from "./npc/protocol";
import { isStageDone } from "./npc/stages";
import { BETROTHAL_TOKEN } from "./wall/rules";

/** Where the couple's page and the post form report their further controls. */
const Control = { WallButton: 1, PostText: 1 } as const;

const enterCouple = enterByGrouped(() => BottomToolsBar.instance, "cp_bottom", above("novice4"));

/** Leads a player who is strong enough to the spirit's second fight. */
export class NoviceNodeCp extends NoviceRoute {
  protected override readonly screens = [GuideView.Couple];

  protected route(): GuideStep[] {
    const isAble = () => CondHelp.isReachByTemp(App.cp.getNpcTempByType(NpcStage.Beauties));
    // The stage's demands are looked at last, and only for a single player who has not finished
    // it.
    return [
      onlyIf(() => !App.cp.cpInfo.isMarried && !isStageDone(NpcStage.Beauties) && isAble()),
      enterCouple,
      tap(GuideView.Couple, 1, above("novice4")),
      tap(GuideView.Couple, 2, above()),
    ];
  }
}

/** Writes a first post for a single player who has a token. */
export class NoviceNodeCpWall extends NoviceRoute {
  protected override readonly screens = [GuideView.CoupleWall];

  protected route(): GuideStep[] {
    // Fills in the text only if the field is empty, so words the player has already typed stay.
    const write = act((reports) => {
      const input = controlOf(reports, GuideView.CoupleWall, 2, Control.PostText);
      if (input instanceof TextInput && !input.text) input.text = Language.getString("cp_first_post");
    });
    // The form must have reported its second step before there is a field to write in. Until then
    // the step answers "wait", and the text goes in ahead of the last tap.
    return [
      onlyIf(() => !App.cp.cpInfo.isMarried && !App.cp.hasPost && App.goods.getCountByTId(BETROTHAL_TOKEN) > 0),
      enterCouple,
      tap(GuideView.Couple, 1, above("novice4"), Control.WallButton),
      tap(GuideView.CoupleWall, 1, above()),
      (reports) => (controlOf(reports, GuideView.CoupleWall, 2) ? write(reports) : "wait"),
      tap(GuideView.CoupleWall, 2, above()),
    ];
  }
}
