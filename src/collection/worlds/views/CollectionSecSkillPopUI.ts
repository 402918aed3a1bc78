/*
 * Lets the player look through the skills of one world and raise them one grade at a time. The
 * master type passed in fills the list, and the list's selected row is the only record of which
 * skill is on view; the button handlers and the drawing read it through withSkill. Requests go out
 * through the message proxy and nothing is changed locally: the stage, text, stars and cost are
 * drawn again from the shared collection state when an event arrives.
 */
import { advanceArt, SkillKind, skillKindArt } from "@/advance/shared/advanceArt";
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { CENTER, COVER, column, group, image, list, type PartsOf, Rectangle, row, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, footer, heading, insetPanel, primaryButton, roundButton, spacing, stamp } from "@/widgets/theme";
import { CollectionSecMsgProxy } from "../CollectionSecMsgProxy";
import { worldChecks } from "../redPoints";
import { starsOfSkill } from "../WorldState";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { placeOf } from "../worlds";
import { inOneLine, trackText } from "../worldTexts";
import { CollectionSecSkillItem } from "./CollectionSecSkillItem";
import { CollectionSecSkillLeftItem } from "./CollectionSecSkillLeftItem";
import { CollectionSecSkillUpPopUI } from "./CollectionSecSkillUpPopUI";
import { WorldAttrPop } from "./WorldAttrPop";

const STAGE = { width: 460, height: 230 } as const;
const SKILL = { width: 72, height: 72 } as const;
const FIGURE_SCALE = { scaleX: 0.53, scaleY: 0.53 };

const skillSkin = skin("CollectionSecSkillPopUI", () => {
  const skillList = list({
    renderer: CollectionSecSkillLeftItem,
    horizontal: true,
    requireSelection: true,
    gap: spacing.sm,
    alignSelf: "center",
  });
  const bgImg = image(COVER);
  const figure = cardFigure({ horizontalCenter: 0, bottom: 44, ...FIGURE_SCALE });
  const skillImg = iconView(SKILL);
  const kindImg = image({ horizontalCenter: 0, bottom: -6, source: skillKindArt(SkillKind.Triggered) });
  // Children take no touches, so a tap on the icon or on the kind mark counts as one on the whole
  // group, which initEvent turns into a button.
  const skillBtn = group({ ...SKILL, right: 12, top: 8, touchChildren: false, touchThrough: false }, skillImg, kindImg);
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 8, top: 8 });
  const power = centredPower({ horizontalCenter: 0, bottom: -6 });
  const nameLab = heading();
  const descLab = bodyText();
  const starGroup = row({ gap: spacing.lg, justify: "center" });
  const costItem = costLine();
  const upBtn = primaryButton();
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup(
    undefined,
    skillList,
    group(
      { ...STAGE, alignSelf: "center", scrollRect: new Rectangle(0, 0, STAGE.width, STAGE.height) },
      bgImg,
      frameBone(CENTER),
      figure,
      skillBtn,
      attrBtn,
      power,
    ),
    insetPanel(nameLab, descLab),
    starGroup,
    column({ gap: spacing.sm }, costItem, footer(upBtn), maxLab),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      skillList,
      bgImg,
      figure,
      skillImg,
      skillBtn,
      attrBtn,
      power,
      nameLab,
      descLab,
      starGroup,
      costItem,
      upBtn,
      maxLab,
    },
  };
});

/** The skills of a world. Each has stars that light up as it grows. */
export class CollectionSecSkillPopUI extends RefreshingPop<PartsOf<typeof skillSkin>, [skills: number]> {
  constructor() {
    super("CollectionSecSkillPopUI", skillSkin);
  }

  protected override eventsOf() {
    return WORLD_EVENTS;
  }

  protected override initEvent(): void {
    const { skillList, skillBtn, costItem, upBtn, attrBtn } = this.parts;
    // The order matters: the rows come first, then a selection, then turnToReady, which moves a
    // selection only if there is one. The popup therefore opens on the first skill that can grow,
    // or on the first of all if none can.
    this.withParams((skills) => {
      skillList.items = rowsOf(skills);
      skillList.selectedIndex = 0;
      this.turnToReady();
    });
    // Only the collection event may move the selection. GOODS_UPDATE, the other of WORLD_EVENTS,
    // is not bound to turnToReady, so a change of goods alone does not switch the skill being
    // viewed.
    this.refreshOn([GEvent.COLLECTION_SEC], this.turnToReady);
    this.addEnginEvent(skillList, "change", this.showSkill);
    // The skill is looked up at the moment of the tap, not when the button is bound, so the
    // request names the row selected by then.
    costItem.bind(upBtn, () =>
      this.withSkill(({ masType, sonType }) => CollectionSecMsgProxy.requsetWorld(masType, sonType)),
    );
    actAsButton(skillBtn);
    this.onTap(skillBtn, () => this.withSkill((skill) => App.ui.popup(null, CollectionSecSkillUpPopUI, null, skill)));
    this.onTap(attrBtn, () =>
      this.withSkill(({ masType, sonType, name = "" }) =>
        App.ui.popup(null, WorldAttrPop, null, name, App.collectionSec.getSkillAttr(masType, sonType)),
      ),
    );
  }

  /**
   * Runs the handler with the selected row, or does nothing while the list has no selection, as
   * with an empty list.
   */
  private withSkill(handler: (skill: UpgradeTemp) => void): void {
    const skill = this.parts.skillList.selectedItem;
    if (skill) handler(skill);
  }

  protected override updateView(skills: number): void {
    // The parameter is the master type of the skills, not of the world, so the world has to be
    // searched for. If none owns it, title, scenery and skill stay as they are.
    const world = placeOf(skills)?.world;
    if (!world) return;
    this.title = Language.getString(world.titles.skills);
    this.parts.bgImg.source = worldArt.scenery(world.type);
    this.showSkill();
  }

  /** Once a skill has nothing left to do, the first that has takes its place. */
  private turnToReady(): void {
    const { skillList } = this.parts;
    const canGrow = ({ masType, sonType }: UpgradeTemp) => worldChecks.collectionSecSkillRed(masType, sonType);
    // The index of the first skill that can grow, or -1 if there is none. With three skills where
    // only the last can grow, this is 2; the selection jumps there from the first, but would stay
    // if the first could still grow too.
    const ready = skillList.items.findIndex(canGrow);
    const { selectedItem } = skillList;
    if (ready >= 0 && selectedItem && !canGrow(selectedItem)) skillList.selectedIndex = ready;
    // Drawn in any case, since the grade may have changed while the selection stayed where it was.
    this.showSkill();
  }

  private showSkill(): void {
    this.withSkill((skill) => {
      const { parts } = this;
      const { masType, sonType, name = "" } = skill;
      const { collectionSec } = App;
      const grade = collectionSec.getGradeByMasAndSonType(masType, sonType);
      // Decides between two layouts. With a maxgrade of 5, grade 4 still shows cost and button;
      // grade 5 hides both and shows the stamp instead.
      const grows = grade < skill.maxgrade;
      parts.figure.showCard(skill);
      parts.skillImg.source = worldArt.icon(masType, sonType);
      parts.power.update(collectionSec.getSkillCap(masType, sonType));
      parts.nameLab.text = Language.getString("ff03", name, grade);
      // A skill at grade 0 shows the text of grade 1, dimmed, as a preview; from grade 1 on it
      // shows its own grade at full strength.
      parts.descLab.richText = dimmedUnless(grade > 0, inOneLine(trackText(skill, Math.max(1, grade))));
      // A star takes the grade in its constructor, so the row is built anew for each drawing.
      // Without disposing of the old ones first, stars would pile up at every refresh.
      parts.starGroup.disposeChildren();
      for (const star of starsOfSkill(skill)) parts.starGroup.addChild(new CollectionSecSkillItem(star, grade));
      parts.costItem.set({ cost: grows ? collectionSec.costOf(skill) : undefined, visible: grows });
      parts.upBtn.set({ visible: grows, label: Language.getString(grade > 0 ? "public088" : "public153") });
      parts.maxLab.visible = !grows;
    });
  }
}
