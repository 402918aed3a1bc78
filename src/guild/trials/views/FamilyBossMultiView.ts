/*
 * Gives the shared guild fight view what is particular to the guild boss. The constructor hands
 * the base its ids, ranks, red point checks and award settings, and the overrides supply the
 * standing, the boxes, the purchase and the foe's looks. The figures are read from App.familyboss
 * on each call and not kept here, so a redraw shows what that model holds at the time. The
 * comments that players send to the boss are followed in initData and left again through the
 * clean-up registered there.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { PER_MILLE } from "@/core/utils/shares";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { cardRow } from "@/shikigami/model/rules";
import { BarrageMsgProxy } from "@/social/barrage/BarrageMsgProxy";
import { AttentionOp } from "@/social/barrage/protocol";
import { FBossBarrageView } from "@/social/barrage/views/barrageViews";
import { RankType } from "@/social/ranks/RankType";
import { NumberView } from "@/widgets/numbers/NumberView";
import { caption, colors, glassPanel, hint, ONE_LINE, spacing } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { GUILD_COIN } from "../../model/rules";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { BOSS_COMMENTS, TrialsSwitch, TrialsTab } from "../protocol";
import { BOSS_EVENTS, trialsChecks } from "../redPoints";
import { GUILD_BOSS, goldKey, LAST_STEP, otherBlessing } from "../rules";
import { ROUND_FONT, roundGlyphs } from "../trialsArt";
import { GuildFightView, type Standing } from "./GuildFightView";

/** The companion that stands up to the boss, and where. */
const CHALLENGER = { companion: 3, place: { x: -132, y: 34, scaleX: 0.5, scaleY: 0.5 } } as const;

/** The guild's boss, which rises anew, and mightier, in every round. */
export class FamilyBossMultiView extends GuildFightView {
  /**
   * Field initialisers run once super() has returned: the base must have built this.parts by then,
   * and must not call showFoe from its own constructor, where this field would still be undefined.
   */
  private readonly roundNum = this.parts.scene.addChild(new NumberView().set({ left: 20, bottom: 0, verival: true }));
  private readonly blessings = caption();
  private readonly buffGroup = this.parts.scene.addChild(
    glassPanel(
      { left: 0, top: 44, width: 148, padding: spacing.sm, gap: 2 },
      hint("guild_boss_blessing", { ...ONE_LINE, textColor: colors.textGold }),
      this.blessings,
    ),
  );

  constructor() {
    super({
      id: "FamilyBossMultiView",
      tab: TrialsTab.Boss,
      fight: GUILD_BOSS,
      ranks: { players: RankType.family_boss_rank, guilds: RankType.familyboss_corss_rank },
      help: "GUILD_BOSS",
      leader: "familyboss40",
      events: BOSS_EVENTS,
      canChallenge: trialsChecks.checkFamilyBossChallengeRP,
      hasAward: trialsChecks.checkFamilyBossAwardRP,
      openAwards: () => void App.ui.showPopup("FamilyBossStepAwardPop"),
      awardLabel: "guild_boss_rounds",
      award: GUILD_COIN,
    });
  }

  protected override initData(): void {
    super.initData();
    const challenger = this.parts.modelGroup.addChild(new FigureView().set(CHALLENGER.place));
    challenger.updatePart(cardRow(CHALLENGER.companion)?.modulstr ?? "");
    this.askPerLink(() => {
      App.barrage.familyBossBarrage = [];
      BarrageMsgProxy.attentionFrame(AttentionOp.Follow, BOSS_COMMENTS);
    });
    // Counterpart of the follow above; whoever changes the channel in one call must change it in
    // the other.
    this.own(() => BarrageMsgProxy.attentionFrame(AttentionOp.Leave, BOSS_COMMENTS));
    this.parts.scene.addChild(new FBossBarrageView());
  }

  /**
   * Puts the short names of the data into the words of the base. The fight is over once the step
   * lies beyond LAST_STEP, so the last step itself can still be fought.
   */
  protected override standing(): Standing {
    const { c: left, bc: bought, ccc: made, stime: endsAt } = App.familyboss.familyBossInfo;
    const step = App.familyboss.getCutRound();
    return { step, left, bought, made, endsAt, isOver: step > LAST_STEP };
  }

  /**
   * The claimed boxes are looked up by position in sas, so the target goes unused and the order of
   * the boxes matters.
   */
  protected override isBoxTaken(_target: number, index: number): boolean {
    return isStepClaimed(App.familyboss.familyBossInfo.sas, index);
  }

  protected override buy(): void {
    FamilyBossMsgProxy.buyChallenge();
  }

  protected override showFoe(isPassed: boolean): void {
    const { familyboss, rank } = App;
    // After the last victory the current round is LAST_STEP + 1, which is held down to LAST_STEP
    // for the numeral and the text.
    const round = Math.min(familyboss.getCutRound(), LAST_STEP);
    const place = rank.getData(RankType.family_boss_rank)?.order;
    const name = this.currTemp?.name ?? "";
    this.parts.nameTxt.text = isPassed ? Language.getString("guild_boss_passed", name, round) : name;
    App.bitmapNum.getView(ROUND_FONT, roundGlyphs(round), 0, this.roundNum);
    // A passed boss is drawn with an empty bar whatever h still says; otherwise h is measured
    // against PER_MILLE.
    this.showLife(isPassed ? 0 : familyboss.fb_panelInfo.h, PER_MILLE);
    this.parts.rewardList.goods = previewGoods(goldKey(place));
    this.showNote(isPassed ? "" : Language.getString("guild_boss_gold", familyboss.getGoldNum(1)));
    this.showBlessings();
  }

  private showBlessings(): void {
    const buffs = [App.familyboss.fb_panelInfo.buffId, otherBlessing()];
    // An id of 0 and a buff without a description add nothing, so one missing blessing leaves no
    // blank line. With neither there, words is empty and the whole panel is hidden.
    const words = buffs.flatMap((id) => (id ? (TemplateManager.getBuffTempById(id)?.desc ?? []) : []));
    this.buffGroup.visible = isopen(TrialsSwitch.BossBuff, false) && words.length > 0;
    this.blessings.richText = words.join("\n");
  }
}
