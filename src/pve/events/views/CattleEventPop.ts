/*
 * Presents a boss on behalf of a guide, using the skin of the event pop-ups but no event record.
 * The guide's entry overrides what the boss's template and the standard texts provide. Once open,
 * the pop-up hands its button to the guide, and a tap leads to the fight, to the task window or
 * back to the guide, depending on the state of the task and the scene.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { VIEW_CLOSED } from "@/core/guide/GuideReport";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { mainBossId } from "@/guide/task/rules";
import { waitingBoss } from "../../world/bossChallenge";
import { type EventParts, plainEventSkin } from "./eventPop.skin";

/** What a guide's entry says of its boss. Without `bossid` it is the boss of the player's chapter. */
export interface BossEncounter {
  gid?: number;
  bossid?: number;
  /** A boss's head. */
  model?: number | string;
  desc?: string;
  btndesc?: string;
}

type EncounterView = typeof GuideView.CattleEventPop | typeof GuideView.ChapterEventPop;

/** The guide presents a chapter's boss. */
export class CattleEventPop extends BasePopFrame<EventParts> {
  /**
   * Starts empty, so every field falls back to its default if no entry is given.
   */
  private info: BossEncounter = {};

  constructor(
    id = "CattleEventPop",
    private readonly guideView: EncounterView = GuideView.CattleEventPop,
  ) {
    super(id, plainEventSkin(id));
  }

  override preData(info: BossEncounter = {}): void {
    this.info = info;
  }

  protected override initData(): void {
    const { frameGroup, eventImg, descTxt, rewardList, condTxt, allrightBtn } = this.parts;
    // The default applies only when `bossid` is undefined.
    const { bossid = mainBossId(App.playerVo.chapter), model, desc, btndesc } = this.info;
    const boss = TemplateManager.getRow("bosstemp", bossid);
    // The entry's head goes before the template's; if neither exists, the picture is left alone.
    const head = model ?? boss?.head;
    frameGroup.title = boss?.name ?? "";
    if (head) eventImg.source = IconManager.getBossHeadIconById(head);
    descTxt.richText = desc ?? Language.getString("triggevt_boss");
    rewardList.goods = boss?.reward;
    condTxt.visible = false;
    allrightBtn.label = btndesc ?? Language.getString("37");
    this.onTap(allrightBtn, () => this.challenge(bossid));
    reportClosing(this, this.guideView);
  }

  protected override openEffectComplete(): void {
    // Waits for the opening effect to end before the button is reported as step 1.
    App.guide.execute(this.guideView, 1, this.parts.allrightBtn);
  }

  private challenge(bossId: number): void {
    // Without a current task the tap does nothing and the pop-up stays.
    if (!App.task.taskVo?.tem) return;
    // With no boss waiting, the player is sent to the task window instead.
    if (!waitingBoss()) {
      SwitchHelps.openTaskFrame();
    } else if (!App.scene.isCanSwitc()) {
      // The scene can't be switched now: the guide is told that the view is closed, and the return
      // skips the disposal below, so the pop-up stays up.
      App.guide.execute(this.guideView, VIEW_CLOSED);
      return;
    } else if (!App.scene.switching) {
      // A switch already under way is not asked for twice; the pop-up then just closes.
      SwitchHelps.callMainBoss(bossId);
    }
    this.dispose();
  }
}

/**
 * Differs only in its pop-up id and guide view, which keep its guide steps apart from those of
 * `CattleEventPop`.
 */
export class ChapterEventPop extends CattleEventPop {
  constructor() {
    super("ChapterEventPop", GuideView.ChapterEventPop);
  }
}
