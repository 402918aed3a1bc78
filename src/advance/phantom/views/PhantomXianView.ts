import { cardBackdrop, SILVER_QUALITY } from "@/advance/shared/advanceArt";
import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { refused } from "@/advance/shared/rules/Verdict";
import { actOn } from "@/advance/shared/views/actOn";
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { popOver } from "@/advance/shared/views/popOver";
import { skillOfItem } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { attrLines } from "@/core/attributes/attributeLines";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { tileList } from "@/engine";
import { clamp } from "@/engine/math";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { PhantomGodMsgProxy } from "../PhantomGodMsgProxy";
import { phantomIcons } from "../phantomArt";
import { PhantomOp, PhantomType } from "../protocol";
import { PhantomStarSkillPop } from "./PhantomStarSkillPop";
import { PhantomXianAttrItem } from "./PhantomXianAttrItem";
import { PhantomXianCardItem } from "./PhantomXianCardItem";

/** The lowest quality with a scene of its own. */
const SCENIC_QUALITY = 8;

/** The cards: each may fight for its skill, and one lends the transformed hero its look. */
export class PhantomXianView extends BaseTrumpView {
  private readonly skillBtn = new SlotButton().set({ name: "skillBtn" });
  private readonly fightBtn = new SlotButton().set({ name: "fightBtn" });
  private readonly guard = new TapGuard();

  private readonly attrList = tileList({ flex: 1, columns: 2, gap: 4, renderer: PhantomXianAttrItem });

  constructor() {
    super(App.phd, "PhantomXianView");
  }

  protected override initView(): void {
    super.initView();
    this.parts.linkGroup.addChild(this.skillBtn);
    this.parts.linkGroup.addChild(this.fightBtn);
    this.parts.baseAttrLab.visible = false;
    this.parts.attrRow.addChild(this.attrList);
  }

  protected override initCardItem(): void {
    this.parts.cardList.itemRenderer = PhantomXianCardItem;
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.skillBtn, () => this.curStarTemp && popOver(PhantomStarSkillPop, this.curStarTemp.sonType));
    // A second tap would take the card out again.
    this.onTap(this.fightBtn, () => this.curStarTemp && this.guard.accept() && fight(this.curStarTemp.sonType));
    this.addGevent(GEvent.PHD_USE, () => this.curStarTemp && this.updateView(this.curStarTemp));
  }

  /** Gods stand where only the rarest cards of other systems do. */
  protected override updateBgBone({ qua = 0 }: UpgradeTemp): void {
    this.parts.bgImg.source = cardBackdrop(clamp(qua, SCENIC_QUALITY, SILVER_QUALITY));
  }

  /** A row for each attribute, what makes the card special among them. */
  protected override showGain(card: UpgradeTemp): void {
    const gain = sumAttrs([this.cards.gainOf(card), firstOf(card.attrext)]);
    const shown = attrLines(gain, { skipGodForce: true });
    this.attrList.items = shown.map(({ key }) => ({ name: key, val: gain[key] }));
  }

  /** The rows tell it, and the skill has a button of its own. */
  protected override __showSpecialAttr(): void {}

  protected override updateView(card: UpgradeTemp): void {
    super.updateView(card);
    const { god } = App.phd;
    const { sonType } = card;
    const skill = skillOfItem(PhantomType.card, sonType, 0);
    const fights = god.getIsIll(sonType);
    this.skillBtn.show(IconManager.getSkillIconByIcon(skill?.icon ?? 0), skill?.name ?? "", this.starGrade > 0);
    this.fightBtn.visible = this.starGrade > 0;
    this.fightBtn.show(
      phantomIcons.getFightIcon(1),
      Language.getString(fights ? "phantom_rest" : "phantom_fight"),
      fights,
    );
    showRedPoint(this.fightBtn, god.canJoin(sonType));
  }
}

/** Puts an owned card into the fight, or takes it out. With all places taken it says what opens the next one. */
function fight(card: number): void {
  const verdict = App.phd.god.fight(card);
  const next = App.phd.nextFightSlot();
  actOn(verdict.ok || !next ? verdict : refused("phantom_next_slot", next), () =>
    PhantomGodMsgProxy.sendPhantom(PhantomOp.Fight, card),
  );
}
