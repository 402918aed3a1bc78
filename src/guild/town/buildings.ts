import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";
import type { Size } from "@/engine";

/** What a feature does with its building in the town. */
export interface Tenant {
  open(): void;
  dot?: RedDot;
  /** What the building says once when the town opens, if anything. */
  says?(): string | undefined;
}

/** By the name of the building. One without a feature answers that it is not open yet. */
export const townTenants = new Registry<BuildingName, Tenant>("buildings of the guild town");

export interface Building {
  /** The text key of its name plate. */
  label: string;
  effect: string;
  picture: string;
  /** Where the picture's top left corner lies from the building's foot. */
  offset: readonly [x: number, y: number];
  /** The foot, and how far it moves with each step by which the town is stretched. */
  place: readonly [x: number, y: number];
  stretch: readonly [x: number, y: number];
  /** It sways up and down. */
  sways?: boolean;
}

const picture = (number: number): string => `familybuild_json.familybuild_${number}_png`;

export const BUILDINGS = {
  FamilyTrialBtn: {
    label: "family_trial",
    effect: "UI_ZONGMEN_FY",
    picture: picture(1),
    offset: [-86, -100],
    place: [275, 272],
    stretch: [4, 4],
    sways: true,
  },
  FamilyBossBtn: {
    label: "family_sword_pool",
    effect: "SECT_JIANCHI",
    picture: picture(2),
    offset: [-64, -120],
    place: [453, 290],
    stretch: [20, 20],
  },
  FamilyHunterBtn: {
    label: "family_hunter",
    effect: "SECT_HUNTER",
    picture: picture(7),
    offset: [-60, -160],
    place: [120, 330],
    stretch: [-8, 8],
  },
  FamilyMonsterBtn: {
    label: "family_tree",
    effect: "SECT_TREE",
    picture: picture(6),
    offset: [-90, -140],
    place: [92, 495],
    stretch: [-10, 10],
    sways: true,
  },
  FamilyWelfareBtn: {
    label: "family_depot",
    effect: "zongmen_fuli",
    picture: picture(3),
    offset: [-76, -150],
    place: [445, 500],
    stretch: [10, 10],
  },
  FamilySectDepotBtn: {
    label: "family_altar",
    effect: "zongmen_cangku",
    picture: picture(5),
    offset: [-100, -260],
    place: [270, 680],
    stretch: [10, 20],
  },
  FamilyBloodBtn: {
    label: "family_college",
    effect: "SECT_COLLEGE",
    picture: picture(4),
    offset: [-90, -150],
    place: [455, 680],
    stretch: [20, 20],
  },
} as const satisfies Record<string, Building>;

export type BuildingName = keyof typeof BUILDINGS;

/** What a building's picture measures. It reaches a little below the foot, for the ground and the name. */
const BELOW_FOOT = 34;
export const sizeOf = ({ offset: [x, y] }: Pick<Building, "offset">): Size => ({
  width: -2 * x,
  height: BELOW_FOOT - y,
});

/** From the foot of the town upwards, so that no name is hidden by what stands below it. */
export const BUILDING_NAMES = (Object.keys(BUILDINGS) as BuildingName[]).sort(
  (a, b) => BUILDINGS[b].place[1] - BUILDINGS[a].place[1],
);
