import { EffectData } from "@/widgets/effects/EffectData";
import { sceneryName } from "@/widgets/frame/sceneryName";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The skeleton behind the figure of a growth screen. */
    FRAME_BONE: string;
    /** The great one behind the gate of the gods. */
    FRAME_BONE2: string;
    /** That of the finest cards. */
    SKGM_YIN: string;
  }
}

export type AdvanceArtName =
  | "attrs"
  | "pill"
  | "wear"
  | "fetter"
  | "suit"
  | "show"
  | "pack"
  | "inherit"
  | "story"
  | "awake"
  | "spare"
  | "star"
  | "fight";

/** The pictures on the round buttons of the card screens. */
export const advanceArt = (name: AdvanceArtName): string => `advance_json.advance_${name}_png`;

/** How a skill comes to work: it is cast, something sets it off, or it always does. */
export const SkillKind = { Active: "zd", Triggered: "cf", Passive: "bd" } as const;
export type SkillKind = (typeof SkillKind)[keyof typeof SkillKind];

/** The ribbon at the foot of a skill's icon that tells its kind. */
export const skillKindArt = (kind: SkillKind): string => `game_json.game_${kind}_skillicon_png`;

/** The frame of a card in a list, drawn in white for the card's quality to colour. */
export const CARD_FRAME = { source: "advance_json.card_frame_png", width: 102, height: 136 } as const;

/** From this quality on, a card may have silver where others have gold. */
export const SILVER_QUALITY = 9;

const BACKDROP_BY_QUALITY: Partial<Record<number, number>> = { 8: 4, 9: 5, 10: 6 };
const USUAL_BACKDROP = 2;

/** What lies behind a card page. The rarest qualities have a scene of their own. */
export const cardBackdrop = (quality: number): string =>
  `trump_bg${BACKDROP_BY_QUALITY[quality] ?? USUAL_BACKDROP}_jpg`;

/** The light at the head of a track's bar. */
export const BAR_GLINT = EffectData.guangdian;

/** What lies behind the bonds of a system, by its name. */
export const fetterScenery = (system: string): string => sceneryName(`fetters_${system}`);

/** Looping sheet effects round the frame and behind the name of a fetter that is past its first grade. */
export const FetterEffect = { Frame: "jb_kuang", Name: "jb_mingcheng" } as const;
