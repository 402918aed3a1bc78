/*
 * Shows one skill of the fight with its price and cooldown, and casts it on a tap. Cooldown and
 * fallen state are read from the mode on each frame, so the mode need not tell the cell of
 * changes. A tap passes the refusals first and the price second, and then reaches `mode.cast`. The
 * cell itself neither takes the payment nor starts the cooldown.
 */
import { CooldownCover } from "@/battle/skills/bar/CooldownCover";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { MS_PER_SECOND } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, Container, column, group, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { iconView } from "@/widgets/items/BaseIconView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { colors, glassPanel, ONE_LINE, outlinedText, spacing, textSizes } from "@/widgets/theme";
import type { FormationSkills } from "../FormationMode";

const SIZE = 62;

const cellSkin = skin("FamilyWarSkillItem", () => {
  const icon = iconView({ width: SIZE, height: SIZE });
  const cover = new CooldownCover(SIZE);
  // It changes all through a fight. In a plain container, that lays nothing out.
  const cooldown = new Container().set({ includeInLayout: false });
  cooldown.addChild(cover);
  const timeTxt = outlinedText({ ...CENTER, size: 24 });
  const deadTxt = outlinedText("familybattle_fallen", {
    horizontalCenter: 0,
    bottom: 0,
    size: textSizes.tiny,
    textColor: colors.warning,
  });
  const costIcon = smallIcon({ width: 20, height: 20, touchEnabled: false });
  const costTxt = outlinedText({ ...ONE_LINE, size: 15 });
  const picture = group({ width: SIZE, height: SIZE }, icon, cooldown, timeTxt, deadTxt);
  return {
    root: glassPanel(
      { padding: spacing.xs, touchThrough: false },
      column({ gap: 0, align: "center" }, picture, row({ gap: 2 }, costIcon, costTxt)),
    ),
    parts: { icon, cover, timeTxt, deadTxt, costIcon, costTxt },
  };
});

/** A skill that is paid for as it is cast. It tells how long it still cools. */
export class FamilyWarSkillItem extends BaseUI<PartsOf<typeof cellSkin>> {
  /** @param revives It works only while the player lies on the ground. */
  constructor(
    private readonly mode: FormationSkills,
    private readonly skill: number,
    private readonly revives: boolean,
  ) {
    super("FamilyWarSkillItem", cellSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.cast);
    // `removeEvent` must name the same function and the same owner, or the cell would go on being
    // updated after it is gone.
    App.enterFrame.registeEnterFrame(this.updateTime, this);
  }

  protected override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.updateTime, this);
  }

  protected override initData(): void {
    const { icon, costIcon, costTxt } = this.parts;
    icon.icon = IconManager.getSkillIconByIcon(this.row?.icon ?? 0);
    costIcon.goodsTid = this.row?.p1 ?? 0;
    costTxt.text = String(this.row?.p2 ?? 0);
    // Sets time, cover and the mark of the fallen at once, without waiting for the next frame.
    this.updateTime();
  }

  /**
   * Undefined for a skill that the table lacks; each reader has its own fallback.
   */
  private get row(): SkillTemp | undefined {
    return TemplateManager.getRow("skilltemp", this.skill);
  }

  /**
   * Measured on the server's clock, since `readyAt` is in server milliseconds. Fractions are kept
   * and the result never falls below 0: ready at 10500 with the clock at 8000 gives 2.5.
   */
  private get secondsLeft(): number {
    return Math.max(0, this.mode.readyAt(this.skill) - App.clock.serverTime) / MS_PER_SECOND;
  }

  private updateTime(): void {
    const { cover, timeTxt, deadTxt } = this.parts;
    const left = this.secondsLeft;
    // Rounded down, so 2.5 shows as 2 and 0.9 as nothing. The number vanishes at the very moment
    // from which `refusal` lets the skill through.
    timeTxt.text = left >= 1 ? String(Math.floor(left)) : "";
    // The share of the cooldown still to run: 2.5 seconds of 10 give 0.25. A `cd` of 0 or none
    // counts as 1, since 0 divided by 0 would be no number.
    cover.progress = left / (this.row?.cd || 1);
    deadTxt.visible = this.revives && this.mode.isFallen();
  }

  private cast(): void {
    const refusal = this.refusal();
    if (refusal) {
      showTip(refusal);
      return;
    }
    const { p1: tid = 0, p2: cost = 0 } = this.row ?? {};
    // With a cost of 5 and 3 in the bag, 2 are missing. The alert is then shown for those 2 and
    // the skill is not cast; the player has to tap again.
    const missing = cost - App.goods.getCountByTId(tid);
    if (missing > 0) OutputAlert.show(tid, missing);
    else this.mode.cast(this.skill);
  }

  /**
   * The text key of the reason against casting, or undefined if there is none. The order decides
   * which reason is told: a watcher hears that he only watches, even while the skill cools.
   */
  private refusal(): string | undefined {
    if (!this.mode.takesPart()) return "guild_squad_watches";
    if (this.secondsLeft >= 1) return "familybattle25";
    // Equal means fitting: the reviving skill for a fallen player, the others for one who stands.
    // Past this line they differ, so `revives` alone tells which of the two mismatches it is.
    if (this.revives === this.mode.isFallen()) return undefined;
    return this.revives ? "familybattle34" : "fallf26";
  }
}
