import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, group, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import { caption, heading, hint, insetPanel, progressBar, smallPrimaryButton, spacing, tick } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { Position } from "../../model/positions";
import { eggProgress } from "../eggBar";
import { Egg, eggTier, eggTiers } from "../rules";

const eggCell = () => {
  const item = goodsItem({ size: 96 });
  const nameLab = caption({ textAlign: "center" });
  const claimBtn = smallPrimaryButton("familymonsteregg08");
  const claimedImg = tick({ right: 0, bottom: 0 });
  const cell = column({ flex: 1, gap: spacing.xs, align: "center" }, group(item, claimedImg), nameLab, claimBtn);
  return { cell, item, nameLab, claimBtn, claimedImg };
};

const eggSkin = skin("FamilyMonsterEggPopUI", () => {
  const currWeek = goodsItem({ size: 96 });
  const bar = progressBar({ labelled: false });
  const countLab = caption({ textAlign: "center" });
  const tipLab = hint("");
  const [members, officers] = [eggCell(), eggCell()];
  const frameGroup = popGroup(
    "familymonsteregg01",
    hint("familymonsteregg02"),
    insetPanel(heading("familymonsteregg05"), row({ justify: "center" }, currWeek), bar, countLab, tipLab),
    insetPanel(heading("familymonsteregg06"), row({ gap: spacing.md }, members.cell, officers.cell)),
  );
  return {
    root: frameGroup,
    parts: {
      ...{ frameGroup, currWeek, bar, countLab, tipLab },
      ...{ lastWeek1: members.claimBtn, lastWeek2: officers.claimBtn },
      ...{ memberItem: members.item, memberLab: members.nameLab, memberTick: members.claimedImg },
      ...{ officerItem: officers.item, officerLab: officers.nameLab, officerTick: officers.claimedImg },
    },
  };
});

const nameOf = (tid = 0): string => TemplateManager.getGoodsTempsById(tid)?.name ?? "";

/** What the beast lays this week, and last week's eggs to claim. */
export class FamilyMonsterEggPopUI extends BasePopFrame<PartsOf<typeof eggSkin>> {
  constructor() {
    super("FamilyMonsterEggPopUI", eggSkin);
  }

  protected override initEvent(): void {
    const { lastWeek1, lastWeek2 } = this.parts;
    this.onTap(lastWeek1, () => this.claim(Egg.Members));
    this.onTap(lastWeek2, () => this.claim(Egg.Officers));
    this.refreshOn([GEvent.FAMILY_MONSTER_EGG], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    this.updateCurrWeek();
    this.updateLastWeek();
  }

  private updateCurrWeek(): void {
    const { currWeek, bar, countLab, tipLab } = this.parts;
    const { cycle_cur: count = 0 } = App.family.monsterEggInfo;
    const tiers = eggTiers();
    const thresholds = tiers.map(([threshold = 0]) => threshold);
    const shown = tiers[Math.max(0, eggTier(count))];
    const next = tiers.find(([threshold = 0]) => threshold > count);
    currWeek.data = shown && GoodsInfo.of({ tid: shown[1] ?? 0, count: 1 });
    bar.set({ maximum: 100, value: eggProgress(count, thresholds) });
    countLab.text = Language.getString("public022", count, thresholds.at(-1) ?? 0);
    tipLab.visible = next !== undefined;
    if (next) tipLab.text = Language.getString("familymonsteregg03", (next[0] ?? 0) - count, nameOf(next[1]));
  }

  private updateLastWeek(): void {
    const { parts } = this;
    const { cycle_last = 0, mes_1, mes_2, melc = 0 } = App.family.monsterEggInfo;
    const tier = eggTiers()[eggTier(cycle_last)];
    const [, members, officers] = tier ?? eggTiers()[0] ?? [];
    const isOfficer = App.family.holds(Position.Elder);
    const isDue = tier !== undefined && melc > 0;
    const cells = [
      [parts.memberItem, parts.memberLab, parts.memberTick, parts.lastWeek1, members, isDue, mes_1],
      [parts.officerItem, parts.officerLab, parts.officerTick, parts.lastWeek2, officers, isDue && isOfficer, mes_2],
    ] as const;
    for (const [item, nameLab, claimedImg, button, tid = 0, mayClaim, taken] of cells) {
      const state = claimStateOf(mayClaim, tier !== undefined && taken === 1);
      item.data = GoodsInfo.of({ tid, count: 1 });
      item.gray = state === ClaimState.Unreached;
      claimedImg.visible = state === ClaimState.Claimed;
      button.visible = state === ClaimState.Claimable;
      nameLab.text = tier ? nameOf(tid) : Language.getString("familymonsteregg07");
      if (tier && melc === 0) nameLab.text = Language.getString("familymonsteregg09");
    }
    if (tier && melc > 0 && !isOfficer) parts.officerLab.text = Language.getString("familymonsteregg04");
  }

  private claim(egg: number): void {
    if (!App.family.monsterEggInfo.melc) showTip("familymonsteregg09");
    else if (egg === Egg.Officers && !App.family.holds(Position.Elder)) showTip("familymonsteregg10");
    else FamilyMsgProxy.sendGetMonsterEgg(egg);
  }
}
