/*
 * Shows the band's grade with its progress in merit, the badges it can wear and what each grade
 * unlocks. Badges and grades both come from upgrade rows, while App.bt tells which of them the
 * band has reached. Taps either send a request to wear a badge or follow the link of an unlocked
 * thing. Nothing is changed locally: the page redraws when MY_BT_INFO_UPDATE brings the new state.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { ComConst } from "@/core/utils/ComConst";
import { CENTER, column, group, image, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { BaseListTween2 } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  heading,
  lock,
  page,
  panel,
  progressBar,
  qualityArt,
  qualityFrame,
  rowPlate,
  sectionHeading,
  spacing,
  stamp,
  tick,
} from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { BandOp } from "../../model/protocol";
import { BADGE_TYPE, FIRST_BADGE, GRADE_TYPE, gradeRows, ISLE_LINK } from "../../model/rules";
import { BandTab } from "../BandTab";

const BADGE = 84;
const SMALL = 44;
const DARK = 0x777777;
/** The condition that a badge's row must name for its grade to be told. */
const GROWTH = 113;

const badgeSkin = skin("BattleTeamFlagShowItem", () => {
  const frame = qualityFrame(1, { width: BADGE, height: BADGE });
  const icon = image({ width: BADGE - 12, height: BADGE - 12, ...CENTER });
  const lockImg = lock({ ...CENTER });
  const wornImg = tick({ right: -6, bottom: -6 });
  const noteTxt = caption({ textAlign: "center" });
  const plate = group({ width: BADGE, height: BADGE }, frame, icon, lockImg, wornImg);
  return {
    root: column({ width: 150, align: "center", gap: 4, touchThrough: false }, plate, noteTxt),
    parts: { frame, icon, lockImg, wornImg, noteTxt },
  };
});

/** A badge: the captain puts on one that the band has unlocked. */
class BattleTeamFlagShowItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof badgeSkin>> {
  constructor() {
    super(badgeSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => this.data && this.wear(this.data));
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE]);
  }

  /**
   * Fills a badge from its row, whose sonType is the badge's number. A badge not owned is darkened
   * and locked.
   */
  protected override dataChanged({ sonType, qua = 1, name = "", p1, p2, p3 }: UpgradeTemp): void {
    const { frame, icon, lockImg, wornImg, noteTxt } = this.parts;
    const isOwned = App.bt.getActBadge().includes(sonType);
    frame.source = qualityArt(qua);
    icon.source = IconManager.getBattleTeamBadge(sonType);
    icon.tint = isOwned ? 0xffffff : DARK;
    lockImg.visible = !isOwned;
    // A band that has chosen no badge counts as wearing the first one.
    wornImg.visible = (App.bt.teamInfo.badge ?? FIRST_BADGE) === sonType;
    // p1 is a grade only if p2 and p3 name the grade condition. With those two matching and p1 at
    // 3, a locked badge reads "band_badge_at" with 3; with another condition it shows its name.
    // The values are converted because the comparison is strict.
    const tellsGrade = Number(p2) === GROWTH && Number(p3) === GRADE_TYPE;
    noteTxt.text = isOwned || !tellsGrade ? name : Language.getString("band_badge_at", Number(p1));
  }

  /**
   * Ownership is checked before the captain's right, so an ordinary member who taps a locked badge
   * learns what it needs rather than that he may not choose.
   */
  private wear({ sonType, p1 }: UpgradeTemp): void {
    if (!App.bt.getActBadge().includes(sonType)) showTip("btm_flag_8", Number(p1));
    else if (!App.bt.isCaptain) showTip("bt29");
    else BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Badge, sonType);
  }
}

/** Something that a grade unlocks: its picture, and the link to it, if any. */
interface Unlocked {
  picture: string;
  link?: number;
  /**
   * The grade that unlocks it, copied from the row so that an icon can compare it without knowing
   * its row.
   */
  grade: number;
}

/**
 * Splits p5 into entries at SPL2 and each entry into picture and link at SPL1. An empty p5 splits
 * into one empty string, which the filter drops, so the grade unlocks nothing. A link that is
 * missing, not a number or 0 becomes undefined.
 */
const unlockedIn = ({ sonType: grade, p5 = "" }: UpgradeTemp): Unlocked[] =>
  String(p5)
    .split(ComConst.SPL2)
    .filter(Boolean)
    .map((entry) => {
      const [picture = "", link] = entry.split(ComConst.SPL1);
      return { picture, link: Number(link) || undefined, grade };
    });

const iconSkin = skin("BattleTeamFlagUpgradeIcon", () => {
  const icon = image({ width: SMALL, height: SMALL });
  return { root: group({ width: SMALL, height: SMALL, touchThrough: false }, icon), parts: { icon } };
});

class BattleTeamFlagUpgradeIcon extends BaseItemRenderer<Unlocked, PartsOf<typeof iconSkin>> {
  constructor() {
    super(iconSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => this.data && this.follow(this.data));
  }

  protected override dataChanged({ picture, grade }: Unlocked): void {
    this.parts.icon.set({
      source: IconManager.getBattleTeamBadge(picture),
      tint: App.bt.getBattleTeamGrade() >= grade ? 0xffffff : DARK,
    });
  }

  /**
   * The grade is checked first, so nothing leads away before it is unlocked. The isle is a tab of
   * the band's own frame and is reached by an event; other links go through TaskHelp, and a thing
   * without a link gets a tip.
   */
  private follow({ link, grade }: Unlocked): void {
    if (App.bt.getBattleTeamGrade() < grade) showTip("btm_flag_8", grade);
    else if (link === ISLE_LINK) DispatcherManager.dispatch(GEvent.TOG_CHANGE, BandTab.Hub);
    else if (link) TaskHelp.skip(link);
    else showTip("btm_flag_11");
  }
}

const gradeSkin = skin("BattleTeamFlagUpgradeItem", () => {
  const gradeTxt = heading({ textAlign: "left" });
  const meritTxt = bodyText({ textAlign: "left" });
  const icons = list({ renderer: BattleTeamFlagUpgradeIcon, horizontal: true, gap: spacing.sm });
  const doneImg = stamp("band_grade_reached");
  const mainGroup = rowPlate({ gap: spacing.md }, column({ flex: 1, gap: 2 }, gradeTxt, meritTxt), icons, doneImg);
  return { root: mainGroup, parts: { mainGroup, gradeTxt, meritTxt, icons, doneImg } };
});

/** A grade of the band, and what it unlocks. */
class BattleTeamFlagUpgradeItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof gradeSkin>> {
  private readonly motion = new BaseListTween2(3);

  constructor() {
    super(gradeSkin);
  }

  protected override dataChanged(row: UpgradeTemp): void {
    const { gradeTxt, meritTxt, icons, doneImg } = this.parts;
    const { sonType, needgp = 0 } = row;
    gradeTxt.text = Language.getString("public028", sonType);
    meritTxt.text = Language.getString("band_merit_needed", needgp);
    icons.items = unlockedIn(row);
    // Grades below the current one are stamped too: at grade 4, rows 1 to 4 are.
    doneImg.visible = App.bt.getBattleTeamGrade() >= sonType;
    // The row registers itself under its present index at each change of data, then plays its
    // entrance with that index.
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }
}

const flagSkin = skin("BattleTeamFlagView", () => {
  const gradeTxt = heading();
  const bar = progressBar({ labelled: true, width: 420 });
  const badges = tileList({ columns: 3, gap: spacing.sm, renderer: BattleTeamFlagShowItem });
  const grades = list({ renderer: BattleTeamFlagUpgradeItem, gap: spacing.xs });
  const root = page(
    { gap: spacing.sm },
    panel({ align: "center" }, gradeTxt, bar, caption("band_merit_desc", { textAlign: "center" })),
    sectionHeading("band_badges"),
    row({ justify: "center" }, badges),
    sectionHeading("band_grades"),
    scroller(grades).set({ flex: 1 }),
  );
  return { root, parts: { gradeTxt, bar, badges, grades } };
});

/** The band's grade, and the badges that come with it. */
export class BattleTeamFlagView extends BaseUI<PartsOf<typeof flagSkin>> {
  constructor() {
    super("BattleTeamFlagView", flagSkin);
  }

  protected override initData(): void {
    // The badge rows are set only once; each badge listens for band updates itself.
    this.parts.badges.items = rowsOf(BADGE_TYPE);
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { gradeTxt, bar, grades } = this.parts;
    const grade = App.bt.getBattleTeamGrade();
    const { merit = 0 } = App.bt.teamInfo;
    // At grade 4 this looks for the row numbered 5. Finding none means that the top grade is
    // reached.
    const next = gradeRows().find(({ sonType }) => sonType === grade + 1);
    gradeTxt.text = Language.getString("band_grade", grade);
    // The merit is set against the next grade's whole need: 30 of 100 fills 30 parts in 100.
    // Clearing labelFunction brings back the bar's own label, which the branch for the top grade
    // replaces.
    if (next) bar.set({ maximum: next.needgp, value: merit, labelFunction: undefined });
    else bar.set({ maximum: 1, value: 1, labelFunction: () => Language.getString("public014") });
    // Assigned at each update because the grade rows, unlike the badges, register no listener:
    // their stamps and tints are worked out only while they are being filled.
    grades.items = gradeRows();
  }
}
