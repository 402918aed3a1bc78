/*
 * Sets the player's total power against a rival's and lists the parts below. The heads, names and
 * totals are filled from what the caller and the player's own data already hold, and the parts are
 * then requested. When their event arrives, the rows are built from the model by the two uids, so
 * the rival's uid has to be kept from the opening on.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { column, escapeMarkup, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { headView } from "@/widgets/names/BaseHeadView";
import { centredPower } from "@/widgets/numbers/FightView";
import { heading, insetPanel, ONE_LINE, spacing } from "@/widgets/theme";
import type { PersonCard } from "../../people/PersonCard";
import { FriendMsgProxy } from "../FriendMsgProxy";
import { friendArt } from "../friendArt";
import { CapCompareItem } from "./CapCompareItem";

const SIDE = 190;
const POWER_SCALE = 0.8;
const LIST_HEIGHT = 540;

type Rival = Pick<PersonCard, "uid" | "name" | "cap" | "sex" | "hfrm" | "head" | "vip">;

const capComparePopSkin = skin("CapComparePop", () => {
  // Called once for each side, because every side needs display objects of its own.
  const side = () => {
    const head = headView();
    const nameTxt = heading({ ...ONE_LINE, maxWidth: SIDE });
    const power = centredPower({ horizontalCenter: 0, scaleX: POWER_SCALE, scaleY: POWER_SCALE });
    const root = column(
      { width: SIDE, gap: spacing.xs, align: "center" },
      head,
      nameTxt,
      group({ width: SIDE }, power),
    );
    return { head, nameTxt, power, root };
  };
  const [left, right] = [side(), side()];
  const vsImg = image(friendArt("versus"));
  const powers = list({ renderer: CapCompareItem, gap: spacing.sm });
  const frameGroup = popGroup(
    "friend5",
    row({ justify: "center" }, left.root, vsImg, right.root),
    insetPanel(scroller({ maxHeight: LIST_HEIGHT }, powers)),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      vsImg,
      powers,
      leftHead: left.head,
      leftNameTxt: left.nameTxt,
      leftPower: left.power,
      rightHead: right.head,
      rightNameTxt: right.nameTxt,
      rightPower: right.power,
    },
  };
});

/** The player's power beside another's, part by part. */
export class CapComparePop extends BasePopFrame<PartsOf<typeof capComparePopSkin>> {
  /**
   * The rival whose parts updateView() looks up; 0 until preData() has run.
   */
  private uid = 0;

  constructor() {
    super("CapComparePop", capComparePopSkin);
  }

  override preData(rival: Rival): void {
    this.uid = rival.uid;
    const { leftHead, leftNameTxt, leftPower, rightHead, rightNameTxt, rightPower } = this.parts;
    const { uid, name, sex, currentHead, currentFrame, vip, svip } = App.playerVo;
    // The player's own record names head and frame differently from a person card, so they are
    // mapped here, while the rival's card fits as it is.
    leftHead.player = { uid, sex, hfrm: currentFrame, head: currentHead, vip, svip };
    leftNameTxt.richText = escapeMarkup(name);
    const { totalCap } = App.player;
    // Written alike, so that they can be compared at a glance.
    const inFull = Math.max(totalCap, rival.cap) < NumberUtil.num9;
    // The larger total decides for both sides: if either one reaches the limit, neither is written
    // in full.
    leftPower.update(totalCap, 0, inFull);
    rightHead.player = rival;
    rightNameTxt.richText = escapeMarkup(rival.name);
    rightPower.update(rival.cap, 0, inFull);
    // This asks for the parts alone; the totals above do not wait for the answer.
    FriendMsgProxy.reqCapCompare(rival.uid);
  }

  protected override initData(): void {
    TweenPlugin.showLogoTweenWithDiffusion(this.parts.vsImg);
    this.refreshOn([GEvent.CAP_COMPARE_INFO], this.updateView);
  }

  private updateView(): void {
    // The answer is keyed by uid. The empty defaults stand in for a player without an entry, so a
    // missing record of the player gives an empty list.
    const { [App.playerVo.uid]: own = {}, [this.uid]: other = {} } = App.friend.capCompareInfo;
    // The player's own parts set the rows and their order, and a part that the rival lacks counts
    // as 0. Own parts of 10 and 5 against a single 7 for the first give the pairs 10 and 7, then 5
    // and 0.
    this.parts.powers.items = Object.entries(own).map(([key, left]) => ({ key, left, right: other[key] ?? 0 }));
  }
}
