/*
 * Describes the artifacts as one `CardSystem` record, which `ArtifactManager` hands to the shared
 * card manager and the feature reads for its switch and races. The record pairs pushes from the
 * protocol with the events declared here, and `operations` brings in the requests. A new kind of
 * record therefore needs a push, an event and a channel that joins the two.
 */
import { RaceKind } from "@/activity/races/raceTypes";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { topStarTipByQuality } from "@/advance/shared/rules/starRules";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { ArtifactPush, ArtifactType, artifactOperations } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    ARTIFACT_GRADE: [];
    /** With the highest son type whose star was pushed, or 0. */
    ARTIFACT_STAR: [sonType: number];
    /**
     * Named by `useEvent` and not by a channel, so the record ties no push to it.
     */
    ARTIFACT_USE: [];
    ARTIFACT_SKILL: [];
    ARTIFACT_FETTER: [];
    ARTIFACT_TALENT: [];
    ARTIFACT_AWAKE_UPDATE: [];
  }
}

/**
 * `types` takes the protocol's `ArtifactType` whole, so the master types of the rows and the op
 * codes of the requests stay the same numbers, such as 159 for a card.
 */
export const artifactSystem: CardSystem = {
  name: "artifact",
  screen: UIConst.ARTIFACT,
  switchId: 147,
  awakeSwitchId: 318,
  types: ArtifactType,
  races: { [RaceKind.GameOpen]: [9], [RaceKind.Soaring]: [1], [RaceKind.Combined]: [158] },
  channels: {
    grade: { push: ArtifactPush.grade, event: "ARTIFACT_GRADE" },
    star: { push: ArtifactPush.stars, event: "ARTIFACT_STAR" },
    fetter: { push: ArtifactPush.fetters, event: "ARTIFACT_FETTER" },
    skill: { push: ArtifactPush.skill, event: "ARTIFACT_SKILL" },
    talent: { push: ArtifactPush.talents, event: "ARTIFACT_TALENT" },
    awake: { push: ArtifactPush.awake, event: "ARTIFACT_AWAKE_UPDATE" },
  },
  useEvent: "ARTIFACT_USE",
  operations: artifactOperations,
  fettersByStars: true,
  listsNextSkill: true,
  poolPill: 301100001,
  godware: 4,
  giftGroup: 14,
  offersUpgradeGift: true,
  gradeArt: {
    stars: ["artifact_json.artifact_light_icon_png", "artifact_json.artifact_gray_icon_png"],
    backdrop: "artifact_bg_jpg",
    rewardEffect: "shenbingjinjiehaoli",
  },
  conditions: { grade: 137, rareCards: 99 },
  inAlbum: true,
  ratedByStars: true,
  look: { part: "w", wornAs: "w" },
  art: { card: IconManager.getArtifactCardIcon, name: IconManager.getArtifactStarNameIcon },
  texts: { name: "artifact_name", attrTitle: "Artifact09", topStar: topStarTipByQuality },
};
