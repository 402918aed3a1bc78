import { CardManager } from "@/advance/shared/CardManager";
import { countHeld } from "@/advance/shared/cardTabs";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { EventName } from "@/core/events/DispatcherManager";
import { sumOf } from "@/core/utils/lists";
import { inPercent } from "@/core/utils/shares";
import { singleton } from "@/core/utils/singleton";
import { spouse } from "@/social/friends/order";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils } from "@/world/avatar/FigureUtils";
import type { FigureView } from "@/world/avatar/figures/FigureView";
import { ChildDots } from "./ChildDots";
import { ChildVO } from "./ChildVO";
import { childSystem, childWeaponSystem, childWingSystem } from "./childSystems";
import { emptyFamily, FamilyState } from "./FamilyState";
import { BirthKind, CHILD_SKILL, ChildType, type GearType, WORK_PLACES } from "./protocol";
import { birthCost, birthVerdict, isPlaceOpen } from "./rules";

const FULL = 100;

/** The models with which a child is drawn; the last two may be empty. */
interface ChildParts {
  b: string;
  w: string;
  wing: string;
}

/** `App.child`: the player's children, their gear and their work. */
export class ChildManager extends CardManager {
  readonly weapons = new CardManager(childWeaponSystem);
  readonly wings = new CardManager(childWingSystem);
  readonly family = new FamilyState(emptyFamily(), {
    children: this,
    weapons: this.weapons,
    wings: this.wings,
    gainOf: (child) => this.gainOf(child),
  });
  /** What the partner's children give the partner. */
  readonly partner: { attrs: AttrValues } = { attrs: {} };
  /** The id of the skill with which the children at work join the fight. */
  readonly childSkillId = CHILD_SKILL;
  override readonly dots = new ChildDots(this);
  override readonly events: readonly EventName[] = [
    "CHILD_UPSTAR",
    "CHILD_AWAKE_UPDATE",
    "CHILD_TALENT",
    "CHILD_FETTER",
    "CHILD_BIRTH",
    "GOODS_UPDATE",
    "CHILDREN_SKILL_BAG_UPDATE",
    "TURN_SUIT",
    // Opens places at work.
    "VIP_INFO_UPDATE",
  ];

  constructor() {
    super(childSystem);
  }

  static get instance(): ChildManager {
    return singleton(ChildManager);
  }

  /** The cards of a type of gear. */
  gear(type: GearType): CardManager {
    return type === ChildType.Weapon ? this.weapons : this.wings;
  }

  getWeaponGrade(weapon: number): number {
    return this.weapons.getStarGrade(weapon);
  }

  getWingGrade(wing: number): number {
    return this.wings.getStarGrade(wing);
  }

  /** The record of an owned child. */
  getChild(child: number): ChildVO | undefined {
    return this.getStarGrade(child) > 0 ? new ChildVO(this.family.shown(child)) : undefined;
  }

  activeChildCount(): number {
    return this.activeCards().length;
  }

  getChildAllCap(): number {
    return sumOf(this.activeCards(), (child) => this.cardPower(child));
  }

  // Work

  workCount(): number {
    return Object.keys(this.workDict).length;
  }

  /** The place of each child at work, by child. */
  get workDict(): Record<number, number> {
    return Object.fromEntries(Object.entries(this.family.atWork()).map(([place, { s }]) => [s, Number(place)]));
  }

  isWork(child: number): boolean {
    return this.family.placeOf(child) > 0;
  }

  /** The first place at work that is open and empty; 0 for none. */
  freePlace(): number {
    const filled = this.family.atWork();
    return WORK_PLACES.find((place) => !filled[place] && isPlaceOpen(place, checkReachByCondType)) ?? 0;
  }

  // Birth

  birth(kind: BirthKind): Verdict {
    return birthVerdict(kind, spouse() !== undefined, countHeld);
  }

  /** How much of what a normal birth takes is held, in whole per cent. */
  birthProgress(): number {
    const { tid, count } = birthCost(BirthKind.Normal) ?? { tid: 0, count: 0 };
    return Math.min(FULL, Math.floor(inPercent(countHeld(tid), count)));
  }

  updateAvatar({ b, w, wing }: ChildParts, view: FigureView): void {
    FigureUtils.showOnly(AvatarConsts.PART_BODY, b, view);
    view.updatePart(w, AvatarConsts.PART_WEAPON);
    view.updatePart(wing, AvatarConsts.PART_WING);
  }
}
