/*
 * Describes the four tabs of the skill screen and hands them to TabFrame, each with its page,
 * background, red dot check and the events that call for a new check. Books and shentong pages are
 * imported along with the frame, while the other two are loaded through lazyPage. The frame also
 * tells the guide when a tab changes and when the screen closes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { SkillSwitch, SkillTab } from "../protocol";
import { skillChecks } from "../redPoints";
import { BIG_SKILL_EVENTS, BOOK_EVENTS, SECRET_EVENTS, SHENTONG_EVENTS } from "../skillEvents";
import { SealedBookView, ShentongView } from "./SkillSchoolView";

/**
 * Adds this screen to the guide's typed reports, so that the arguments of execute are checked by
 * step: step 1 takes the tab buttons and the close button, which may be undefined, and step 2
 * takes two buttons.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.SealedBook]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, autoBtn: DisplayObject, onekeyBtn: DisplayObject];
  }
}

/** From this grade of rebirth on, the secret arts are announced to everybody. */
const SECRETS_REBIRTH = 25;

/** Before that, their tab comes with the first item for them. */
const knowsSecrets = (): boolean =>
  App.player.revolveLifeInfo.grade >= SECRETS_REBIRTH ||
  !App.openfeatures.getStatus(SkillSwitch.Secrets) ||
  App.skillGrowth.secrets.hasMiShuItemCnt();

/**
 * Only the secret arts have a shown test besides their switch. At rebirth grade 24, with the
 * switch's status true and no item held, knowsSecrets answers false; grade 25 or a single item
 * turns it to true.
 */
const tabs = (): Tab[] => [
  {
    key: SkillTab.Books,
    name: "sealedBookBtn",
    label: "skill_tab_books",
    page: () => new SealedBookView(),
    background: sceneryName("xian_books"),
    redDot: { check: skillChecks.checkXianShuTabRedPoint, events: BOOK_EVENTS },
  },
  {
    key: SkillTab.Shentong,
    name: "shentongbtn",
    label: "skill_tab_shentong",
    page: () => new ShentongView(),
    background: sceneryName("shentong"),
    switchId: SkillSwitch.Shentong,
    redDot: { check: skillChecks.checkShenTongEnterRed, events: SHENTONG_EVENTS },
  },
  {
    key: SkillTab.Secrets,
    name: "mishuBtn",
    label: "skill_tab_secrets",
    page: lazyPage("MiShuView", () => import("./MiShuView")),
    background: sceneryName("secret_arts"),
    switchId: SkillSwitch.Secrets,
    teaser: true,
    shown: knowsSecrets,
    redDot: { check: skillChecks.checkMiShuEnterRed, events: SECRET_EVENTS },
  },
  {
    key: SkillTab.BigSkill,
    name: "bigskillBtn",
    label: "skill_tab_big",
    page: lazyPage("BigSkillView", () => import("./big/BigSkillView")),
    background: sceneryName("big_skill"),
    switchId: SkillSwitch.Book,
    redDot: { check: skillChecks.checkBigSkillRedPoint, events: BIG_SKILL_EVENTS },
  },
];

/** The screen of the player's skills. It opens with a `SkillTab`. */
export class SealedBookFrame extends TabFrame {
  constructor(id: string) {
    // The function is passed uncalled, so the tabs are not built when this module loads.
    super(id, tabs);
  }

  protected override initEvent(): void {
    // The first item for the secret arts brings their tab.
    this.refreshOn([GEvent.GOODS_UPDATE], () => this.pager.refresh());
    reportClosing(this, GuideView.SealedBook);
  }

  protected override tabChanged(): void {
    // Uses the step 1 form declared above, with this frame's own buttons.
    App.guide.execute(GuideView.SealedBook, 1, this.btnGroup, this.closeButton);
  }
}
