import type { XY } from "@/core/utils/GMath";

/** The bits of a map's `mode`. */
export const BgMode = {
  /** The ground repeats without end, and the camera is free. */
  noborder: 1,
  /** With `noborder`: the map has a sky above and an edge below, so the camera is free only sideways. */
  sideways: 2,
} as const;

/** A point of a walk. With `r`, the walker aims at a random point within that distance of it. */
export interface PathPoint extends XY {
  r?: number;
  /** The battle action that takes the walker there, such as a leap. */
  a?: number;
}

/** One leg of the player's run. */
export interface PlayerNode {
  /** The key of what the player meets there, in the map's `nodes`. */
  id: number;
  paths?: readonly PathPoint[];
  /** The player walks on without pausing for the node. */
  ctn?: boolean;
}

/** A monster or a bystander that the client makes itself. */
export interface MapFigure {
  id?: number;
  model: string;
  name?: string;
  /** It stands on the first point. */
  paths?: readonly PathPoint[];
  /** Set when the figure takes its attributes from the template that its node names. */
  attr?: number;
  atkdis?: number;
  isboss?: boolean;
  /** Monsters only: how it appears, as "delay|effect". */
  show?: string;
  /** Bystanders only: whether the name stands over the figure. */
  showName?: boolean;
  /** Bystanders only: the title that they wear in place of their name. */
  apid?: number;
}

export interface NodeContent {
  name?: string;
  pos?: XY;
  npcs?: readonly MapFigure[];
  monsters?: readonly MapFigure[];
  /** Without `monsters`: how many to make around `pos`, and of which model. */
  sincount?: number;
  model?: string;
  /** The monsters' `nodeType`. */
  ntype?: number;
  /** The attribute template of the monsters. */
  attr?: number;
}

export const MapEffectType = { Element: 1, RisingClouds: 2, DriftingClouds: 3, Building: 4 } as const;

export interface MapEffectRecord {
  /** Chooses a class registered with `MapEffectAction`; a plain clip otherwise. */
  type?: number;
  name?: string;
  x?: number;
  y?: number;
  /** The number of passes; without end when 0 or absent. */
  loop?: number;
  /** Drawn beneath the figures. */
  below?: boolean;
}

/** Tiles of "map/<resId>/". They begin at `y`; a sideways map does not repeat them up and down. */
export interface TileLayerEntry {
  kind: "tiles";
  resId: number;
  w: number;
  h: number;
  y?: number;
  /** Shrinks the layer and slows it by the same factor. */
  scale?: number;
}

/** One picture, repeated sideways. */
export interface StripLayerEntry {
  kind: "strip";
  /** A path under the resource root. */
  image: string;
  y: number;
  /** The share of the camera's sideways movement that it follows: 0 for the sky, 1 for the ground. */
  rate: number;
  /** Its own movement, in pixels a second. */
  drift?: number;
}

/** Petals, leaves or snow that fall across the view. */
export interface WeatherLayerEntry {
  kind: "weather";
  image: string;
  count: number;
  /** Pixels a second. */
  velocity: XY;
}

export type LayerEntry = TileLayerEntry | StripLayerEntry | WeatherLayerEntry;

/** The file "map/<mapId>.json". Nobody changes it. Modes add their own keys by declaration merging. */
export interface MapData {
  readonly mapId: number;
  /** The scene type, which chooses the controller. */
  readonly type: number;
  /** The id of the ground's tiles, when they are another map's. */
  readonly resId?: number;
  readonly w?: number;
  readonly h?: number;
  readonly mode?: number;
  /** The background from back to front, in place of the plain ground. */
  readonly layers?: readonly LayerEntry[];
  /** Where the camera starts. */
  readonly cx?: number;
  readonly cy?: number;
  /** Where on the screen the followed figure stands, from the centre. */
  readonly cox?: number;
  readonly coy?: number;
  readonly bgm?: string;
  /** The picture of the name that is announced on entering. */
  readonly nameicon?: string;
  /** The run wraps round to its first node; each lap lies `hor` map widths further right. */
  readonly loop?: boolean;
  readonly hor?: number;
  readonly exit?: boolean;
  readonly notdrop?: boolean;
  /** The player fights from where it stands. */
  readonly isstand?: boolean;
  /** How many robots stroll about. */
  readonly robot?: number;
  readonly elmeff?: readonly MapEffectRecord[];
  readonly role?: { readonly nodes?: readonly PlayerNode[]; readonly birth?: readonly XY[] };
  readonly nodes?: Readonly<Record<number, NodeContent>>;
}
