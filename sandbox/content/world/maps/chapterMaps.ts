import type { XY } from "@/core/utils/GMath";
import { BgMode, type LayerEntry, type MapFigure, type NodeContent, type PlayerNode } from "@/world/map/MapData";
import { SceneType } from "@/world/map/rules";
import type { Picture } from "../../art/picture";
import { times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { type CreatureEntry, MONSTERS } from "../creatures/roster";
import { LEAP } from "./arrivals";
import { LANDS, type Land } from "./lands";
import { type MapRecipe, mapContent } from "./mapContent";
import { distanceOf, LANDSCAPE, paintGround, paintNearby, type Strip } from "./paint/landscape";

/** A lap is two widths of the painting, and its five fights fall on different parts of it. */
const WIDTHS_PER_LAP = 2;
const NODES_PER_LAP = 5;
const BIRTH = { x: 270, y: LANDSCAPE.road };
/** How far off the middle of the road each fight is. */
const NODE_SWERVE = [0, -18, 16, -10, 20];
/** To the lap's last fight the hero comes in the land's own way. */
const GRAND_ARRIVAL = NODES_PER_LAP - 1;
/** Which of a lap's fights somebody looks on at, and the stroll beyond the fight, from where the player stops. */
const WATCHED = 2;
const STROLL = [
  { x: 50, y: -148 },
  { x: 210, y: -142 },
];
/** Where a node's monsters stand, from the point at which the player stops: the first few clear of the round buttons. */
const PACK = [
  { x: 140, y: 0 },
  { x: 185, y: -78 },
  { x: 100, y: 84 },
  { x: 275, y: -30 },
  { x: 290, y: 52 },
];

/** The hero stands so far below the middle of the screen that his companions keep clear of the chat strip. */
const BELOW_MIDDLE = 30;

export function chapterMap(land: Land): MapRecipe {
  const { mapId, name, theme, bgm, monsters, wanderer, weather, decorations, arrival = LEAP, emergence, ambush } = land;
  const { width: w, height: h, horizon } = LANDSCAPE;
  const files: Record<string, Picture> = {};
  const file = (part: string, picture: Picture) => {
    const path = `map/${mapId}/${part}.webp`;
    files[path] = picture;
    return path;
  };
  const strips = (painted: Record<string, Strip>) =>
    Object.entries(painted).map(
      ([part, { picture, ...place }]): LayerEntry => ({ kind: "strip", image: file(part, picture), ...place }),
    );
  const layers: LayerEntry[] = [
    ...strips(distanceOf(theme)),
    { kind: "tiles", resId: mapId, w, h: h - horizon, y: horizon },
    ...strips(paintNearby(theme)),
    { kind: "weather", image: file("flake", theme.flake), ...weather },
  ];

  const stops = times(NODES_PER_LAP, (index) => ({
    x: BIRTH.x + Math.round(((index + 0.4) * w * WIDTHS_PER_LAP) / NODES_PER_LAP),
    y: BIRTH.y + (NODE_SWERVE[index] ?? 0),
  }));
  const route = stops.map((stop, index): PlayerNode => {
    const carried = [
      { x: stop.x - arrival.distance, y: stop.y },
      { ...stop, a: arrival.action },
    ];
    return { id: index + 1, paths: index === GRAND_ARRIVAL ? carried : [stop] };
  });
  const nodes = Object.fromEntries(
    stops.map((stop, index): [number, NodeContent] => {
      const npcs = index === WATCHED ? [stroller(stop, wanderer)] : undefined;
      return [index + 1, { npcs, ...pack(stop, monsters[index] ?? MONSTERS.imp, 3 + (index % 3), emergence) }];
    }),
  );
  return {
    name,
    files,
    ground: paintGround(theme),
    data: {
      mapId,
      type: SceneType.Chapter,
      w,
      h,
      mode: BgMode.noborder | BgMode.sideways,
      layers,
      bgm,
      elmeff: decorations,
      cox: -60,
      coy: BELOW_MIDDLE,
      loop: true,
      hor: WIDTHS_PER_LAP,
      isstand: ambush,
      robot: 2,
      role: { birth: [BIRTH], nodes: route },
      nodes,
    },
  };
}

const around = (stop: XY, offsets: readonly XY[]): XY[] =>
  offsets.map(({ x, y }) => ({ x: stop.x + x, y: stop.y + y }));

function stroller(stop: XY, [name, model, apid]: Land["wanderer"]): MapFigure {
  return { name, model, showName: true, apid, paths: around(stop, STROLL) };
}

function pack(stop: XY, { model, name }: CreatureEntry, count: number, show?: string): NodeContent {
  const places = around(stop, PACK.slice(0, count));
  return { name, sincount: count, pos: places[0], monsters: places.map((place) => ({ model, show, paths: [place] })) };
}

export default defineContent(mapContent(...LANDS.map(chapterMap)));
