/*
 * Adds a gift box to the race list and keeps it in step with the activity's first tier. The tier
 * is looked up anew for each update and tap, so no copy of it can go stale; a tap only sends the
 * request, and the box changes when user data is updated.
 */
import { GEvent } from "@/core/events/GEvent";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { claimStateOf } from "@/widgets/kit/claimState";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import { isClaimedOut } from "../../model/rules";
import { RaceRankView } from "./RaceRankView";

const BOX = { name: "boxBtn", left: 12, top: 200 } as const;

/** The list of a race that has a gift for everyone who looks at it: the activity's first tier. */
export class GiftRaceView extends RaceRankView {
  private readonly boxBtn = awardBox(BOX);

  protected override initView(): void {
    super.initView();
    this.parts.stage.addChild(this.boxBtn);
    this.onTap(this.boxBtn, this.openBox);
    this.refreshOn([GEvent.FUNNY_USER_UPDATE], this.updateBox);
    this.updateBox();
  }

  private get gift(): FunnyBagVo | undefined {
    return this.activity.bagList[0];
  }

  private updateBox(): void {
    const { gift } = this;
    // Without a first tier both arguments are false, and `isClaimedOut` is not called.
    this.boxBtn.state = claimStateOf(gift !== undefined, gift !== undefined && isClaimedOut(gift));
  }

  private openBox(): void {
    if (this.gift && !isClaimedOut(this.gift)) FunnyMsgProxy.sendReceiveReward(this.gift.id);
  }
}
