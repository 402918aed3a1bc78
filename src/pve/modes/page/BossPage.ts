import { bossActivity } from "@/activity/deeds/bossActivity";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewKeys } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import { tierGoods } from "@/pve/bossHall/rules";
import type { CampTemp } from "@/pve/campaign/camps";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import type { HeadRecord } from "@/widgets/names/BaseHeadView";
import { RED_DOT } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { type BossPageRows, bossPageSkin } from "./bossPage.skin";

/** At the height of the boss's chest. */
const SEAL = { y: -120 };
const TURN_WIDTH = 92;
/** How many turns stay in view before the selected one. */
const TURNS_BEFORE = 2;

/** What stands where the challenge button is, while the boss cannot be fought. */
export interface Waiting {
  /** A text with one "{}" for the time left until that second. */
  key: string;
  until: number;
}

/** The page of a boss mode. A mode says which boss shows, how it stands and what the buttons do. */
export abstract class BossPage extends BaseUI<PartsOf<ReturnType<typeof bossPageSkin>>> {
  protected currTemp: CampTemp | undefined;
  private readonly figure = this.parts.modelGroup.addChild(new FigureView());
  private readonly bones = this.parts.modelGroup.addChild(new BonesDisplay());

  /** @param helpKey Names the mode's text in the help. */
  constructor(
    id: string,
    rows?: BossPageRows,
    private readonly helpKey?: string,
  ) {
    super(id, bossPageSkin(id, rows));
    const { leaderGroup, lifeBar, rankBtn, awardBtn, countGroup, noteTxt, helpBtn, turnScroller, turnArrows } =
      this.parts;
    for (const part of [leaderGroup, lifeBar, rankBtn, awardBtn, countGroup, noteTxt]) part.visible = false;
    helpBtn.visible = helpKey !== undefined;
    if (turnScroller) turnArrows?.set({ togW: TURN_WIDTH }).regisetScroller(turnScroller);
  }

  /** Everything that can change while the boss stays the same. */
  protected abstract updateView(): void;
  protected abstract __challengeBtnHandler(): void;

  protected override initEvent(): void {
    const { bossList, challengeBtn, preBtn, timeTxt, leavesTxt, helpBtn, funnyBtn } = this.parts;
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", this.helpKey));
    bossList.on("change", () => this.showBoss(bossList.selectedItem));
    this.onTap(challengeBtn, this.__challengeBtnHandler);
    this.onTap(preBtn, this.previewRewards);
    for (const clock of [timeTxt, leavesTxt]) clock.on("complete", this.updateView, this);
    this.onTap(funnyBtn, this.__funnyBtnHandler);
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.__funnyUpdateHandler);
    this.__funnyUpdateHandler();
  }

  /** A golden seal that turns behind the boss. */
  protected addSeal(): void {
    this.parts.stand.addChildAt(frameBone(SEAL), 0);
  }

  /** Turns are counted from 0. */
  protected selectTurn(turn: number): void {
    const { turnList, turnScroller } = this.parts;
    if (!turnList || !turnScroller) return;
    turnList.selectedIndex = turn;
    turnScroller.scrollH = Math.max(0, (turn - TURNS_BEFORE) * TURN_WIDTH);
  }

  /** Fills the list, with this one selected. */
  protected listBosses(camps: readonly CampTemp[], selected = 0): void {
    const { bossList } = this.parts;
    bossList.items = camps;
    bossList.selectedIndex = camps.length > 0 ? selected : -1;
    bossList.scrollToIndex(selected);
    this.showBoss(camps[selected]);
  }

  protected showBoss(camp: CampTemp | undefined): void {
    this.currTemp = camp;
    const { nameTxt, rewardList, preBtn } = this.parts;
    const { avate = "", restype } = camp ?? {};
    nameTxt.text = camp?.name ?? "";
    rewardList.goods = tierGoods(camp?.pre, 0);
    preBtn.visible = previewKeys(camp?.pre).length > 1;
    this.figure.visible = !restype;
    this.bones.source = restype ? IconManager.getBonesByName(avate) : "";
    if (avate && !restype) this.figure.updatePart(avate);
    this.updateView();
  }

  /**
   * Who has done most to the boss.
   * @param name Empty for nobody, and nothing before the server has told.
   * @param card For the head and the power, where they are known.
   */
  protected showLeader(
    titleKey: string,
    name: string | undefined,
    score = 0,
    card?: HeadRecord & { cap?: number },
  ): void {
    const { powerTxt } = this.parts;
    this.showPlateHead(card);
    powerTxt.visible = Boolean(card?.cap);
    powerTxt.text = Language.getString("familyboss39", StringUtil.formatNumber_4(card?.cap ?? 0));
    const damage = name ? Language.getString("wushen7", StringUtil.formatNumber_4(score)) : "";
    this.showPlate(titleKey, name === "" ? Language.getString("rank10") : (name ?? ""), damage);
  }

  /** The plate beside the boss: a title, a word and rich text for what it means. */
  protected showPlate(titleKey: string, word: string, richText: string): void {
    const { leaderGroup, leaderTitle, leaderTxt, scoreTxt } = this.parts;
    if (!leaderGroup.visible) TweenPlugin.showTopToBtmTween(leaderGroup);
    leaderGroup.visible = true;
    leaderTitle.text = Language.getString(titleKey);
    leaderTxt.text = word;
    scoreTxt.set({ visible: richText !== "", richText });
  }

  /** The head of whom the plate names. */
  protected showPlateHead(person: HeadRecord | undefined): void {
    const { leaderHead } = this.parts;
    leaderHead.visible = person !== undefined;
    if (person) leaderHead.player = person;
  }

  protected showLife(hp: number, mhp = 0): void {
    const percent = inPercent(hp, mhp);
    this.parts.lifeBar.set({ visible: hp > 0 && mhp > 0, value: Math.floor(percent) });
    this.parts.lifeBar.labelFunction = () => `${percent.toFixed(1)}%`;
  }

  /** @param ticket The goods that are counted, if it is no number of challenges. */
  protected showCount(richText: string, ticket = 0): void {
    const { countGroup, ticketIcon, countTxt } = this.parts;
    countGroup.visible = true;
    ticketIcon.set({ visible: ticket > 0, goodsTid: ticket });
    countTxt.richText = richText;
  }

  /** The tickets held, of those that a challenge takes. */
  protected showTickets(ticket: number, cost: number): void {
    const { name } = new GoodsInfo(ticket);
    const held = App.goods.getCountByTId(ticket);
    const count = Language.getString("public108", held >= cost ? Color.C : Color.D, held, cost);
    this.showCount(`${name}：${count}`, ticket);
  }

  protected showNote(richText: string): void {
    this.parts.noteTxt.set({ visible: richText !== "", richText });
  }

  /** How long the boss can still be fought; nothing hides it. */
  protected showLeaving(endSecond: number | undefined): void {
    this.parts.leavesTxt.set({ visible: endSecond !== undefined, endSecond });
  }

  /** The way in, or what the player has to wait for. `null` shows neither. */
  protected showEntry(waiting?: Waiting | null, hasDot = false): void {
    const { challengeBtn, timeTxt } = this.parts;
    const waits = waiting ? waiting.until > App.clock.serverSecond : false;
    challengeBtn.set({
      visible: waiting === undefined || (waiting !== null && !waits),
      icon: hasDot ? RED_DOT : undefined,
    });
    timeTxt.textKey = waiting?.key;
    timeTxt.set({ visible: waits, endSecond: waiting?.until });
  }

  private previewRewards(): void {
    const { mapid = 0, pre } = this.currTemp ?? {};
    void App.ui.showPopup("MuitBossRewardFrame", pre, TemplateManager.getRow("maptemp", mapid)?.type);
  }

  /** The way to an activity that counts the bosses beaten here. */
  private __funnyUpdateHandler(): void {
    this.parts.funnyBtn.visible = bossActivity() !== undefined;
  }

  private __funnyBtnHandler(): void {
    const activity = bossActivity();
    if (activity) SwitchHelps.openFunnyFrame(activity.p5, activity.type);
  }
}
