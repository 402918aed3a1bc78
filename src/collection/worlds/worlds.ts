import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { AlbumType } from "../album/albumRows";
import { CollectionSecPush, CollectionSecRequest } from "./protocol";

type SkillFigure = readonly [title: string, attr: AttrKey];

/** A world of growth behind a series of the album. */
export interface World {
  /** Its master type in the upgrade table. */
  type: number;
  series: AlbumType;
  refine: number;
  /** What its skill reads of the world's attributes, in the order of the skill's placeholders. */
  skill: readonly [chance: SkillFigure, SkillFigure, SkillFigure];
  /** Text keys. */
  titles: { sword: string; skills: string; suit: string };
  push: (typeof CollectionSecPush)[keyof typeof CollectionSecPush];
  request: (typeof CollectionSecRequest)[keyof typeof CollectionSecRequest];
}

export const WORLDS: readonly World[] = [
  {
    type: 277,
    series: AlbumType.Spirits,
    refine: 371,
    skill: [
      ["soul100", "godslay_chance"],
      ["soul101", "godslay_dmgup"],
      ["cts_18", "godslay_dam"],
    ],
    titles: { sword: "cts_2", skills: "cts_3", suit: "cts_1" },
    push: CollectionSecPush.spirits,
    request: CollectionSecRequest.spirits,
  },
  {
    type: 284,
    series: AlbumType.Attire,
    refine: 372,
    skill: [
      ["soul100", "wargod_chance"],
      ["public052", "wargod_dmgbtn"],
      ["attr26", "wargod_dmgtop"],
    ],
    titles: { sword: "cts_20", skills: "cts_13", suit: "cts_14" },
    push: CollectionSecPush.attire,
    request: CollectionSecRequest.attire,
  },
  {
    type: 291,
    series: AlbumType.Arms,
    refine: 373,
    skill: [
      ["soul100", "cudgel_chance"],
      ["soul101", "cudgel_dmgup"],
      ["cts_18", "cudgel_dam"],
    ],
    titles: { sword: "cts_26", skills: "cts_25", suit: "cts_24" },
    push: CollectionSecPush.arms,
    request: CollectionSecRequest.arms,
  },
];

export const worldOf = (type: number): World | undefined => WORLDS.find((world) => world.type === type);

/** The master types of what grows in a world. Sword and suit are single things, which wait for points and animals. */
export interface WorldTracks {
  world: number;
  refine: number;
  sword: number;
  points: number;
  skills: number;
  suit: number;
  animals: number;
}

export function tracksOf({ type, refine }: World): WorldTracks {
  const [sword = 0, skills = 0, suit = 0] = numbersOf(rowOf(type, 1)?.p6);
  return { world: type, refine, sword, points: partsType(sword), skills, suit, animals: partsType(suit) };
}

/** The parts that a sword or a suit waits for. */
export const partsType = (whole: number): number => Number(rowOf(whole, 1)?.p6 ?? 0);

export interface TrackPlace {
  world: World;
  kind: keyof WorldTracks;
}

/** Where a master type belongs. */
export function placeOf(masType: number): TrackPlace | undefined {
  for (const world of WORLDS) {
    const tracks = tracksOf(world);
    const kind = (Object.keys(tracks) as (keyof WorldTracks)[]).find((each) => tracks[each] === masType);
    if (kind) return { world, kind };
  }
  return undefined;
}
