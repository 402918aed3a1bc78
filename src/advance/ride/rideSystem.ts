/*
 * Describes the mounts to the shared card code as plain data: switches, type numbers, messages,
 * art and texts. Each channel pairs a server push with the event that announces it, and the events
 * are declared here with their arguments. RideManager is built from this object, and the feature
 * passes it on to addCardEntrances.
 */
import { RaceKind } from "@/activity/races/raceTypes";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { topStarTipByQuality } from "@/advance/shared/rules/starRules";
import { STAR_VARIANT } from "@/core/resources/appearanceIcons";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { RidePush, rideOperations } from "./protocol";

/**
 * The event names used in channels and useEvent are declared here; a name renamed in one place
 * must be renamed in both.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    RIDE_GRADE: [];
    /** With the highest son type whose star was pushed, or 0. */
    RIDE_STAR: [sonType: number];
    /**
     * The one event here without a push channel; it is named as useEvent instead.
     */
    RIDE_USE: [];
    RIDE_SKILL: [];
    RIDE_FETTER: [];
    RIDE_TALENT_UPDATE: [];
    RIDE_AWAKE_UPDATE: [];
  }
}

/**
 * A change here reaches everything built on the shared card code, with no method to adapt in
 * RideManager. The pushes and operations come from the protocol file, where a push and its request
 * carry the same number.
 */
export const rideSystem: CardSystem = {
  name: "mount",
  screen: UIConst.RIDE,
  switchId: 157,
  awakeSwitchId: 315,
  types: { grade: 169, card: 170, fetter: 199, talent: 220, awake: 256 },
  races: { [RaceKind.GameOpen]: [2], [RaceKind.Soaring]: [3], [RaceKind.Combined]: [169] },
  channels: {
    grade: { push: RidePush.grade, event: "RIDE_GRADE" },
    star: { push: RidePush.stars, event: "RIDE_STAR" },
    skill: { push: RidePush.skill, event: "RIDE_SKILL" },
    fetter: { push: RidePush.fetters, event: "RIDE_FETTER" },
    talent: { push: RidePush.talents, event: "RIDE_TALENT_UPDATE" },
    awake: { push: RidePush.awake, event: "RIDE_AWAKE_UPDATE" },
  },
  useEvent: "RIDE_USE",
  operations: rideOperations,
  poolPill: 305700001,
  poolOmitsHidden: true,
  giftGroup: 16,
  offersUpgradeGift: true,
  gradeArt: {
    stars: ["ride_json.ride_light_icon_png", "ride_json.ride_gray_icon_png"],
    backdrop: "ride_bg_jpg",
    rewardEffect: "zuoqijinjiehaoli",
  },
  inAlbum: true,
  ratedByStars: true,
  look: { part: "m", wornAs: "m" },
  art: { card: IconManager.getRideCard, name: (icon) => IconManager.getRideNameIcon(icon, STAR_VARIANT) },
  texts: { name: "ride_name", attrTitle: "trump03", topStar: topStarTipByQuality },
};
