/*
 * Supplies the content of the pill pop-up: the pill, how many are swallowed, the room for them,
 * their attributes and the request to swallow more. The room line and the card list are added once
 * in the constructor, while `describe` reads the current figures from `App.skillGrowth.big` and
 * refills the list.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { CardTile } from "@/advance/shared/views/cards/CardTile";
import { BaseSwallowTipsPop, type SwallowTip } from "@/advance/shared/views/popups/BaseSwallowTipsPop";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { list } from "@/engine";
import { caption, spacing } from "@/widgets/theme";
import { bigPillRow, PILLS_PER_STAR } from "../../rules/BigSkillRules";
import { BIG_SKILL_EVENTS } from "../../skillEvents";

/** The pills of the big skills, for which each of their stars makes room. */
export class BigSkillSwallowPop extends BaseSwallowTipsPop<[]> {
  private readonly skillList = list({ renderer: CardTile, horizontal: true, gap: spacing.xs });

  constructor() {
    super("BigSkillSwallowPop");
    // It opens without parameters, and draws itself all the same.
    this.preData();
    const { roomGroup } = this.parts;
    roomGroup.addChild(caption()).text = Language.getString("skill_pill_room", PILLS_PER_STAR);
    roomGroup.addChild(this.skillList);
  }

  protected override eventsOf() {
    return BIG_SKILL_EVENTS;
  }

  protected override describe(): SwallowTip {
    const { big } = App.skillGrowth;
    const pill = bigPillRow();
    const room = big.getMaxPill();
    const swallowed = big.getStarSwalllow();
    // Filled here and not in the constructor, so that the cards are sorted anew with each
    // description.
    this.skillList.items = big.datasSort();
    return {
      tid: pill ? costOf(pill).tid : 0,
      swallowed,
      room,
      attrs: big.pillAttrs(),
      tiers: [],
      verdict: big.takePills(),
      // Asks for all the room that is left: with room for 20 and 15 swallowed, it sends 5. Without
      // a pill row nothing is sent, and `tid` above is 0.
      send: () => pill && SkillMsgProxy.usePill(pill.sonType, room - swallowed),
    };
  }
}
