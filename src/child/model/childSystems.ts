/*
 * Describes three kinds of card, the children, their weapons and their wings, as data for the
 * shared card code. Each description ties a push to an event name and to the son types' master
 * rows, and takes its requests from the protocol, so the three can run through the same code and
 * differ only in what is written here. Children alone have talents, fetters and extra attributes
 * from learnt skills. The types merged into `GameEvents` give the events named in the channels
 * their arguments.
 */
import { RaceKind } from "@/activity/races/raceTypes";
import type { CardSystem } from "@/advance/shared/CardSystem";
import type { CardState } from "@/advance/shared/rules/CardState";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { ChildPage } from "./ChildPage";
import { ChildPush, ChildSwitch, ChildType, childOperations, weaponOperations, wingOperations } from "./protocol";
import { learntSkills } from "./rules";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** These three come with the highest son type whose star was pushed, or 0. */
    CHILD_UPSTAR: [sonType: number];
    CHILD_WEAPON: [sonType: number];
    CHILD_WING: [sonType: number];
    CHILD_AWAKE_UPDATE: [];
    CHILD_WEAPON_AWAKE_UPDATE: [];
    CHILD_WING_AWAKE_UPDATE: [];
    CHILD_TALENT: [];
    CHILD_FETTER: [];
  }
}

/**
 * A skill counts as soon as the star grade reaches its star, and is taken at level 1 however far
 * the child grows after that. With skills at stars 1, 3 and 5, a child at star 3 adds two entries.
 */
const skillsOfAll = (state: CardState) =>
  state
    .activeCards()
    .flatMap((child) => learntSkills(child, state.getStarGrade(child.sonType)))
    .map((skill) => levelAttrs(skill, 1));

/**
 * The four keys of `types`, `channels` and `childOperations` run in parallel, apart from `card` in
 * `types`, which answers to `star` in the others.
 */
export const childSystem: CardSystem = {
  name: "child",
  screen: UIConst.CHILD,
  switchId: ChildSwitch.Main,
  awakeSwitchId: ChildSwitch.Awake,
  types: { card: ChildType.Child, awake: ChildType.Awake, talent: ChildType.Talent, fetter: ChildType.Fetter },
  channels: {
    star: { push: ChildPush.stars, event: "CHILD_UPSTAR" },
    awake: { push: ChildPush.awake, event: "CHILD_AWAKE_UPDATE" },
    talent: { push: ChildPush.talents, event: "CHILD_TALENT" },
    fetter: { push: ChildPush.fetters, event: "CHILD_FETTER" },
  },
  operations: childOperations,
  ownAttrs: skillsOfAll,
  godware: 5,
  races: { [RaceKind.GameOpen]: [6] },
  ratedByStars: true,
  look: { part: "b" },
  art: { card: IconManager.getChildCard, name: IconManager.getChildNameIcon },
  texts: { name: "child_name", attrTitle: "child6", cards: "child_name" },
};

/**
 * Weapons share the screen of the children, so `cardTab` names their own tab in it. They have
 * stars and awakening only, in step with `weaponOperations`.
 */
export const childWeaponSystem: CardSystem = {
  name: "childWeapon",
  screen: UIConst.CHILD,
  cardTab: ChildPage.Weapons,
  switchId: ChildSwitch.Weapons,
  awakeSwitchId: ChildSwitch.WeaponAwake,
  types: { card: ChildType.Weapon, awake: ChildType.WeaponAwake },
  channels: {
    star: { push: ChildPush.weapons, event: "CHILD_WEAPON" },
    awake: { push: ChildPush.weaponAwake, event: "CHILD_WEAPON_AWAKE_UPDATE" },
  },
  operations: weaponOperations,
  ratedByStars: true,
  look: { part: "w" },
  art: { card: IconManager.getChildWeaponCard, name: IconManager.getChildWeaponNameIcon },
  texts: { name: "childWeapon_name", attrTitle: "child22", cards: "child11" },
};

/**
 * The `part` names b, w and wing are also the keys under which ChildFamilyView hands looks to
 * `updateAvatar`.
 */
export const childWingSystem: CardSystem = {
  name: "childWing",
  screen: UIConst.CHILD,
  cardTab: ChildPage.Wings,
  switchId: ChildSwitch.Wings,
  awakeSwitchId: ChildSwitch.WingAwake,
  types: { card: ChildType.Wing, awake: ChildType.WingAwake },
  channels: {
    star: { push: ChildPush.wings, event: "CHILD_WING" },
    awake: { push: ChildPush.wingAwake, event: "CHILD_WING_AWAKE_UPDATE" },
  },
  operations: wingOperations,
  ratedByStars: true,
  look: { part: "wing" },
  art: { card: IconManager.getChildWingCard, name: IconManager.getChildWingNameIcon },
  texts: { name: "childWing_name", attrTitle: "child23", cards: "child12" },
};
