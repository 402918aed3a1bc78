/*
 * Draws a college page for the discipline selected in the card list and sends the step that the
 * player takes. The list is shared from outside: its selection is the only source of the
 * discipline, and a change there redraws the page, as do the college events. A subclass supplies
 * the offer, and may show positions and name the one whose skill appears. Each redraw stores the
 * offer, and the button later acts on the stored one.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { attrText } from "@/advance/shared/attrText";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, type List, list, type PartsOf, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { type Cost, costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  footer,
  glow,
  heading,
  insetPanel,
  primaryButton,
  roundButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import type { Discipline } from "../../model/college";
import { collegeCardIcon } from "../collegeArt";
import { collegeSkill } from "../collegeSkill";
import { COLLEGE_EVENTS, isOpen } from "../redPoints";
import { type CollegePage, pageAttrs } from "../rules";
import type { FamilyCollegeCard } from "./FamilyCollegeCard";
import { FamilyCollegeSkillTip } from "./FamilyCollegeSkillTip";
import { FamilyCollegeStarTog } from "./FamilyCollegeStarTog";
import { FamimlyCollegeAttrPop } from "./FamimlyCollegeAttrPop";

const collegePageSkin = skin("BaseCollegePage", () => {
  const emblem = iconView({ horizontalCenter: 0, top: 34, width: 102, height: 136 });
  const gradeLab = heading({ horizontalCenter: 0, top: 6 });
  const power = centredPower({ horizontalCenter: 0, top: 176 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 8 });
  // A position stays selected here, so that the page has one to refer to.
  const positions = list({ renderer: FamilyCollegeStarTog, horizontal: true, requireSelection: true, gap: 6 });
  const skillIcon = iconView({ width: 64, height: 64 });
  const skillName = heading();
  const skillTxt = bodyText();
  const texts = column({ flex: 1, gap: 2 }, skillName, skillTxt);
  const skillGroup = insetPanel({ touchThrough: false }, row({ gap: spacing.md }, skillIcon, texts));
  const costItem = costLine();
  const tipTxt = bodyText({ textAlign: "center" });
  const maxImg = stamp("public014");
  const upBtn = primaryButton();
  const stage = group(
    { flex: 1 },
    glow({ horizontalCenter: 0, top: -40, width: 300, height: 300 }),
    emblem,
    gradeLab,
    attrBtn,
    power,
  );
  const action = column({ height: 100, gap: spacing.xs, justify: "center" }, tipTxt, maxImg, costItem, footer(upBtn));
  return {
    root: column({ ...FILL, gap: spacing.sm }, stage, row({ justify: "center" }, positions), skillGroup, action),
    parts: {
      stage,
      emblem,
      gradeLab,
      power,
      attrBtn,
      positions,
      skillIcon,
      skillName,
      skillTxt,
      skillGroup,
      costItem,
      tipTxt,
      maxImg,
      upBtn,
    },
  };
});

/** What a page offers to do next; only a hint while something else must come first. */
export interface CollegeOffer {
  label: string;
  cost: Cost;
  verdict: Verdict;
  /**
   * This is passed on as a bare function, so an implementation must not rely on `this` being the
   * offer.
   */
  send(): void;
}

/** A page of the discipline that is selected among the cards: its skill, its power, and what raises it. */
export abstract class BaseCollegePage extends BaseUI<PartsOf<typeof collegePageSkin>> {
  private readonly guard = new TapGuard();
  /**
   * Undefined at the top, while a hint shows and before the first drawing; the button then does
   * nothing.
   */
  private offer: CollegeOffer | undefined;

  constructor(
    id: string,
    private readonly page: CollegePage,
    private readonly cards: List<Discipline, FamilyCollegeCard>,
  ) {
    super(id, collegePageSkin);
  }

  /**
   * Undefined as long as no card is selected.
   */
  protected get discipline(): Discipline | undefined {
    return this.cards.selectedItem;
  }

  /** Nothing at the top. */
  protected abstract offerOf(discipline: Discipline): CollegeOffer | string | undefined;

  /** Hook: how far the positions of the page have come, also while the discipline is locked. */
  protected showPositions(_discipline: Discipline): void {}

  /** Hook: the position whose skill shows. */
  protected get position(): number {
    return 1;
  }

  protected override initEvent(): void {
    const { attrBtn, skillGroup, upBtn } = this.parts;
    this.addEnginEvent(this.cards, "change", this.updateView);
    // The page's discipline is read at the tap, so the popup gets the card that is selected then.
    this.onTap(attrBtn, () => App.ui.popup(null, FamimlyCollegeAttrPop, null, this.page, this.discipline));
    this.onTap(skillGroup, () =>
      App.ui.popup(null, FamilyCollegeSkillTip, null, this.page, this.discipline, this.position),
    );
    this.onTap(upBtn, () => {
      // The offer is tested before the guard, so a tap without an offer does not use up the guard.
      // The verdict goes along even if it is a refusal, since the button stays visible for that.
      if (this.offer && this.guard.accept()) actOn(this.offer.verdict, this.offer.send);
    });
    this.refreshOn(COLLEGE_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  protected updateView(): void {
    const { discipline } = this;
    // With no card selected the page keeps what it last showed.
    if (!discipline) return;
    const { emblem, gradeLab, power, attrBtn } = this.parts;
    // The power counts this page's attributes alone, not those of the whole discipline. At 0 the
    // button for the attributes is hidden.
    const cap = capOf(...pageAttrs(this.page, discipline));
    emblem.source = collegeCardIcon(discipline.subtype);
    gradeLab.text = Language.getString("family_college_grade", discipline.temp.name ?? "", discipline.lv);
    power.update(cap);
    attrBtn.visible = cap > 0;
    this.showSkill(discipline);
    this.showPositions(discipline);
    // A locked discipline never reaches `offerOf`. It gets a hint with the guild level it needs,
    // and as a string that hint also takes away the cost and the button.
    this.showOffer(
      isOpen(discipline) ? this.offerOf(discipline) : Language.getString("family311", discipline.temp.p1 ?? 0),
    );
  }

  private showSkill(discipline: Discipline): void {
    const { skillIcon, skillName, skillTxt } = this.parts;
    const { row: skillRow, level, attrsAt } = collegeSkill(discipline, this.page, this.position);
    skillIcon.source = IconManager.getSkillIconByIcon(skillRow?.icon ?? 0);
    skillName.text = `${skillRow?.name ?? ""} ${Language.getString("public105", level)}`;
    // A skill at level 0 shows the attributes of level 1, so the player sees what the first step
    // brings, while the name still says level 0. Wide spaces replace the line breaks to keep the
    // text in one run.
    skillTxt.richText = attrText(attrsAt(Math.max(1, level))).replaceAll("\n", "　");
  }

  private showOffer(offer: CollegeOffer | string | undefined): void {
    const { costItem, tipTxt, maxImg, upBtn } = this.parts;
    const isHint = typeof offer === "string";
    // A string is a hint, undefined means the top, and an object is a real offer. Exactly one of
    // hint, stamp and button shows for these three.
    this.offer = isHint ? undefined : offer;
    maxImg.visible = offer === undefined;
    tipTxt.set({ text: isHint ? offer : "", visible: isHint });
    costItem.set({ cost: this.offer?.cost, visible: this.offer !== undefined });
    // The fallback label is only set while the button is hidden.
    upBtn.set({ label: Language.getString(this.offer?.label ?? "public012"), visible: this.offer !== undefined });
    // The red point needs a verdict that is ok, so an offer that cannot be paid has a button
    // without one.
    showRedPoint(upBtn, this.offer?.verdict.ok ?? false);
  }
}
