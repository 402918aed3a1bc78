/*
 * Draws one god rule as a toggle button: icon, name with grade, red dot and a backing picture that
 * changes when selected. The page hands over the rule through uptemp, and refresh then reads grade
 * and red dot from live state, again after each of the listened events. Selection itself is left
 * to the group that the page puts the buttons in.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { alter, group, image, type PartsOf, skin, ToggleButton } from "@/engine";
import { ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { fairyFrame } from "../growthArt";
import { growthChecks } from "../redPoints";

const [WIDTH, HEIGHT] = [118, 116];

const ruleSkin = skin("FindFairyGodRuleItem", () => {
  const selectImg = image({ horizontalCenter: 0, top: 0, source: fairyFrame("ff_rule_unsel") });
  const iconImg = image({ horizontalCenter: 0, top: 6 });
  const nameLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 0 });
  const dot = redDot({ right: 16, top: 2 });
  return {
    root: group({ width: WIDTH, height: HEIGHT, touchThrough: false }, selectImg, iconImg, nameLab, dot),
    parts: { iconImg, nameLab, dot },
    states: { selected: [alter(selectImg, { source: fairyFrame("ff_rule_sel") })] },
  };
});

/** A god rule on the wheel. */
export class FindFairyGodRuleItem extends ToggleButton<PartsOf<typeof ruleSkin>> {
  private _uptemp: UpgradeTemp | undefined;

  constructor() {
    super(ruleSkin);
    // An event may come before a rule is set; refresh then just keeps the button hidden.
    listenWhileAlive(this, [GEvent.FIND_FAIRY_GOD_RULE, GEvent.PLAYER_ATTR_UPDATE, GEvent.FIND_FAIRY], this.refresh);
  }

  get uptemp(): UpgradeTemp | undefined {
    return this._uptemp;
  }

  set uptemp(rule: UpgradeTemp | undefined) {
    // Stored before refresh, which reads the field and takes no argument.
    this._uptemp = rule;
    this.refresh();
  }

  private refresh(): void {
    const { _uptemp: rule, parts } = this;
    // Set before the return, so a place without a rule disappears, and it comes back when a rule
    // is given later.
    this.visible = rule !== undefined;
    if (!rule) return;
    const grade = App.ff.getGodRuleGradeBySub(rule.sonType);
    // The picture is found by the rule's sonType: 3 gives ff_rule_icon3, so a new rule needs a
    // frame with the matching name.
    parts.iconImg.source = fairyFrame(`ff_rule_icon${rule.sonType}`);
    parts.nameLab.text = `${rule.name} ${Language.getString("public105", grade)}`;
    // The mask has to be taken off again as well, since the same icon is redrawn when the rule
    // leaves grade 0.
    if (grade === 0) GlobalUtils.setDarkMask(parts.iconImg);
    else GlobalUtils.deleteMask(parts.iconImg);
    parts.dot.visible = growthChecks.checkOneFFGodRuleRp(rule);
  }
}
