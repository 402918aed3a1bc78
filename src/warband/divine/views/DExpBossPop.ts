/*
 * Shows one boss in a popup: its figure, remaining life, weakness, skill, rewards and the blows
 * dealt to it, with a way to the ranking and into battle. The boss has to be handed over before
 * the popup is initialised, since the fixed parts and the buttons are set up from it. What changes
 * during the fight is read from the shared event record and drawn anew whenever one of two update
 * events arrives. A challenge passes several checks before the battle is requested.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { TriggerEventTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { escapeMarkup, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { isDone } from "@/pve/events/rules";
import { elementSeal } from "@/shikigami/frame/shikigamiPictures";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  footer,
  insetPanel,
  pedestal,
  primaryButton,
  progressBar,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { SDABossRankPop } from "../area/views/SDABossRankPop";
import { DivineExpeditionMsgProxy } from "../DivineExpeditionMsgProxy";
import { readAvatar } from "../divineArt";
import { MiniGame, MiniGameAttrTempCate, miniSkill } from "../miniGame";
import type { BandAttack } from "../protocol";

const attackSkin = skin("DExpAttackItem", () => {
  const wordTxt = caption({ textAlign: "center" });
  return { root: wordTxt, parts: { wordTxt } };
});

/** A blow that a member has dealt to the boss. */
class DExpAttackItem extends BaseItemRenderer<BandAttack, PartsOf<typeof attackSkin>> {
  constructor() {
    super(attackSkin);
  }

  protected override dataChanged({ name, d, ed }: BandAttack): void {
    const { formatNumber_4 } = StringUtil;
    // The name is escaped because richText would otherwise read markup characters in it as
    // formatting.
    this.parts.wordTxt.richText = Language.getString(
      "dexp_blow",
      escapeMarkup(name),
      formatNumber_4(d),
      formatNumber_4(ed),
    );
  }
}

const popSkin = skin("DExpBossPop", () => {
  const figure = new FigureView();
  // A group without size gives the figure a fixed point to stand on, so the scale set later leaves
  // that point in place.
  const feet = group({ horizontalCenter: 0, bottom: 34, width: 0, height: 0 }, figure);
  const stage = group({ height: 220 }, pedestal({ horizontalCenter: 0, bottom: 0 }), feet);
  const placeTxt = bodyText({ textAlign: "center" });
  const lifeBar = progressBar({
    tone: "red",
    maximum: 1000,
    labelled: true,
    // Life is counted in thousandths: a value of 455 goes into the text as 45.5, and the full bar
    // of 1000 as 100.
    labelFunction: (life) => Language.getString("dexp_percent", life / 10),
  });
  const weakImg = image({ width: 30, height: 30 });
  const weakTxt = bodyText("dexp_weak", { wordWrap: false });
  const skillTxt = caption({ textAlign: "center" });
  const rewardList = rewardStrip({ size: 56 });
  const attackList = list({ renderer: DExpAttackItem, gap: 2 });
  const attackView = scroller({ height: 66 }, attackList);
  const countTxt = caption({ textAlign: "center" });
  const rankBtn = secondaryButton("dexp_33");
  const challengeBtn = primaryButton("213");
  const frameGroup = popGroup(
    undefined,
    { gap: spacing.sm },
    stage,
    placeTxt,
    lifeBar,
    row({ justify: "center", gap: spacing.sm }, weakTxt, weakImg),
    skillTxt,
    insetPanel(rewardList),
    attackView,
    countTxt,
    footer(rankBtn, challengeBtn),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      figure,
      placeTxt,
      lifeBar,
      weakImg,
      skillTxt,
      rewardList,
      attackList,
      attackView,
      countTxt,
      rankBtn,
      challengeBtn,
    },
  };
});

/** A boss of the expedition, whose life the whole band wears down. */
export class DExpBossPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private readonly guard = new TapGuard();
  /**
   * Stays undefined until preData has run, and the methods that read it allow for that.
   */
  private boss: TriggerEventTemp | undefined;

  constructor() {
    super("DExpBossPop", popSkin);
  }

  override preData(boss: TriggerEventTemp): void {
    this.boss = boss;
  }

  protected override initData(): void {
    const { boss } = this;
    if (!boss) return;
    const { frameGroup, figure, placeTxt, weakImg, skillTxt, rewardList, rankBtn, challengeBtn } = this.parts;
    const { model, scale } = readAvatar(boss.avatar);
    const skill = miniSkill(MiniGameAttrTempCate.getSkillIdByIdAndType(boss.miniskillid, MiniGame.Expedition));
    frameGroup.title = boss.name;
    figure.updatePart(model);
    figure.set({ scaleX: scale, scaleY: scale });
    placeTxt.text = App.dem.getEventIndexName(boss);
    weakImg.source = elementSeal(boss.weak);
    // Without a skill the line is hidden and its text emptied, so no name or description is read
    // from undefined.
    skillTxt.set({
      visible: skill !== undefined,
      richText: skill ? Language.getString("dexp_skill_text", skill.name, skill.desc) : "",
    });
    rewardList.goods = previewGoods(boss.preview);
    this.onTap(rankBtn, () => App.ui.popup(null, SDABossRankPop, null, boss));
    this.onTap(challengeBtn, () => this.challenge(boss));
    // Both events lead to the same redraw, as the life and the blows come from the event record
    // and the challenges left from the expedition info.
    this.refreshOn([GEvent.TRIGGER_EVENT_UPDATE, GEvent.DEXPEDITION_INFOUPDATE], this.updateView);
    // What the fallen boss leaves flies across the map below.
    this.addGevent(GEvent.DEXP_AWARD_FLY, () => this.dispose());
    // Draws the first state without waiting for either event.
    this.updateView();
  }

  private updateView(): void {
    const { lifeBar, attackList, attackView, countTxt, rankBtn, challengeBtn } = this.parts;
    const record = App.triggevt.getInfoById(this.boss?.id ?? 0);
    // A boss without a record counts as having no life left and no blows, so the bar stands at
    // zero.
    lifeBar.value = record?.nhp ?? 0;
    // The copy matters: reverse works in place and would turn the shared record round at every
    // refresh. Blows stored as A, B, C are listed as C, B, A.
    attackList.items = [...(record?.damage ?? [])].reverse();
    // The ranking button comes and goes with the list, so neither shows before the first blow.
    attackView.visible = rankBtn.visible = attackList.items.length > 0;
    // A finished boss loses the challenge button, and the line below tells so instead of counting
    // the challenges left.
    challengeBtn.visible = !isDone(record);
    countTxt.text = isDone(record)
      ? Language.getString("divineExp14")
      : Language.getString("dexp_challenges", App.dem.divineInfo.point ?? 0);
  }

  /**
   * Checks the points first, then the force, then the tap guard. The guard comes last, so that a
   * tap turned away for another reason never reaches it.
   */
  private challenge(boss: TriggerEventTemp): void {
    if ((App.dem.divineInfo.point ?? 0) <= 0) {
      showTip("divineExp12");
      return;
    }
    // A force of zero cannot fight, so the player is told and led straight to the popup for the
    // line-up.
    if (App.dem.getGodForce().cap === 0) {
      showTip("divineExp17");
      void App.ui.showPopup("DivineExpUpMainPop");
      return;
    }
    if (!this.guard.accept()) return;
    // Stored before the request goes out, so that the chosen boss is in place whenever the answer
    // is handled.
    App.dem.curBossTemp = boss;
    DivineExpeditionMsgProxy.reqBattleInfo(boss.id);
  }
}
