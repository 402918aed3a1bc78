/*
 * Shows a master's grade and the progress towards the next one, and sends the request to raise it.
 * The two concrete frames differ in preData, which builds a subject: the master's rules, a page
 * number for texts and picture, and two closures for grade and request. MasterFrame does the rest
 * from that subject, so preData has to run before initData, which does nothing without one.
 * Sending changes no number here; the pop-up repaints on the update events.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { ForgingMsgProxy } from "../ForgingMsgProxy";
import { forgingPicture } from "../forgingArt";
import { type Master, masters, stoneMaster } from "../masters";
import { ForgingPage, type MasterKind } from "../protocol";
import { masterFrameSkin } from "./masterFrames.skin";

interface MasterSubject {
  master: Master;
  /** The page that it belongs to, which names its picture and its texts. */
  page: number;
  /**
   * A function and not a value, so that each repaint and each tap reads the grade as it is then.
   */
  grade(): number;
  raise(): void;
}

/** A master's grade, what the next one asks for and gives, and the button that takes it. */
abstract class MasterFrame extends BasePopFrame<PartsOf<typeof masterFrameSkin>> {
  protected subject: MasterSubject | undefined;

  protected override initData(): void {
    const { subject } = this;
    if (!subject) return;
    this.title = Language.getString(`store_master_${subject.page}`);
    this.parts.emblemImg.source = forgingPicture(`top_${subject.page}`);
    this.onTap(this.parts.upBtn, () => this.raise(subject));
    // Both frames share this handler, so it listens for both kinds of update whichever master is
    // shown.
    this.refreshOn([GEvent.FORGING_MASTER_UPDATE, GEvent.STONE_UPDATE], () => this.updateView(subject));
    this.updateView(subject);
  }

  private updateView(subject: MasterSubject): void {
    const { gradeTxt, needTxt, needBar, attrs, upBtn } = this.parts;
    const { master, page } = subject;
    const grade = subject.grade();
    const hasNext = master.hasNext(grade);
    // With a next grade, 3 aims at 4. At the last grade the goal is the grade itself, so need and
    // bar describe what was already reached.
    const goal = hasNext ? grade + 1 : grade;
    const [reached, wanted] = master.tally(App.forg.progress, goal);
    gradeTxt.richText = Language.getString(hasNext ? "store_next_master" : "skill020", grade, goal);
    needTxt.text = Language.getString(`store_master_need_${page}`, master.requirementOf(goal));
    // Capped so that a surplus cannot overrun the bar: 12 reached of 10 wanted is drawn as 10.
    needBar.set({ maximum: wanted, value: Math.min(reached, wanted) });
    attrs.compare(master.attrsAt(grade), hasNext ? master.attrsAt(goal) : undefined);
    upBtn.set({ enabled: hasNext, label: Language.getString(hasNext ? "store_master_up" : "tendons05") });
    showRedPoint(upBtn, master.canRaise(App.forg.progress, grade));
  }

  private raise(subject: MasterSubject): void {
    // Asked again on the tap, since the button is enabled whenever a next grade exists, even while
    // progress falls short. In that case a tip appears and nothing is sent.
    if (!subject.master.canRaise(App.forg.progress, subject.grade())) {
      showTip("store_master_short");
      return;
    }
    SuccessTips.playEffect(SuccessTips.jinjie);
    subject.raise();
  }
}

/** The master of strengthening or of gems. */
export class ForgingMasterFrame extends MasterFrame {
  constructor() {
    super("ForgingMasterFrame", masterFrameSkin);
  }

  override preData(kind: MasterKind): void {
    // The page is one below the kind, so a kind of 2 would use the texts and picture numbered 1.
    this.subject = {
      master: masters[kind],
      page: kind - 1,
      grade: () => App.forg.getMasterGrade(kind),
      raise: () => ForgingMsgProxy.__sendMaster(kind),
    };
  }
}

/** The master of stone evolution. */
export class StoreMasterFrame extends MasterFrame {
  constructor() {
    super("StoreMasterFrame", masterFrameSkin);
  }

  override preData(kind: number): void {
    // Here the page is fixed, and kind serves only to read the grade and to send the request.
    this.subject = {
      master: stoneMaster,
      page: ForgingPage.Stones,
      grade: () => App.forg.getStoneMasterGrade(kind),
      raise: () => ForgingMsgProxy.sendStoreEvoMaster(kind),
    };
  }
}
