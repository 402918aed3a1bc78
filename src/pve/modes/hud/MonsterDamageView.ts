/*
 * Lists the damage done to one boss, with the player's own place and damage below. The figures
 * come from App.campaign.damageInfo under the boss's id, and are read on opening and at each
 * ranking event. The id is asked for anew each time, so an open frame moves on to the next boss by
 * itself.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, caption, spacing } from "@/widgets/theme";
import { MapDamageRankItem } from "./damageRows";

const monsterDamageSkin = skin("MonsterDamageView", () => {
  const rankList = list({ renderer: MapDamageRankItem, gap: spacing.sm });
  const rankTxt = bodyText();
  const damageTxt = bodyText({ flex: 1, textAlign: "right" });
  const heads = row({ padding: [0, spacing.lg] }, caption("38"), caption("task49", { flex: 1, textAlign: "right" }));
  const frameGroup = popGroup("teamcopy10", heads, scroller({ height: 460 }, rankList), row(rankTxt, damageTxt));
  return { root: frameGroup, parts: { frameGroup, rankList, rankTxt, damageTxt } };
});

/** Everybody who has hurt the present boss, and how the player stands among them. */
export class MonsterDamageView extends BasePopFrame<PartsOf<typeof monsterDamageSkin>> {
  private bossId = () => 0;

  constructor() {
    super("MonsterDamageView", monsterDamageSkin);
  }

  /** @param bossId The first may not be there yet, and the next follows when one has fallen. */
  override preData(bossId: () => number): void {
    // Keeps the function and not its result. A stored number would tie the frame to the boss of
    // the moment it opened.
    this.bossId = bossId;
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.MAP_DAMAGE_RANK, this.updateView);
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    // A boss without an entry yet gives an empty list and a damage of 0.
    const { rank = [], o, s = 0 } = App.campaign.damageInfo[this.bossId()] ?? {};
    this.parts.rankList.items = rank;
    // A place that is missing or 0 is replaced by a fixed text.
    this.parts.rankTxt.richText = Language.getString("rank0", o || Language.getString("public042"));
    this.parts.damageTxt.richText = Language.getString("rank48", NumberUtil.toString2(s));
  }
}
