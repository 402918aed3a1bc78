/*
 * Tests the map's background from three sides: which image a row and column stand for, how tile
 * images are loaded and freed, and which tiles surround the camera. Requests go to a small set of
 * served files. Resources, tile cache and ticker outlive a test, so a test disposes of the tiles
 * or layers it made.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { beforeEach, expect, it, onTestFinished } from "vitest";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { KTXSupport } from "@/core/resources/compressed/KTXSupport";
import { StageManager } from "@/core/StageManager";
import { EnterFrameManager } from "@/core/time/EnterFrameManager";
import { resources, ticker } from "@/engine";
import { BgMode, type TileLayerEntry } from "../MapData";
import { BgLayer } from "./BgLayer";
import { BgTile } from "./BgTile";
import { BgTileHelp } from "./BgTileHelp";
import { tileUrl } from "./mapUrls";
import { TileCache } from "./TileCache";

GApp.enterFrameMgr = new EnterFrameManager();
Object.assign(GConfig, { $TILE_COL: 5, $TILE_ROW: 7 });
Object.assign(StageManager, { stageWidth: 480, stageHeight: 800 });
const GROUND: TileLayerEntry = { kind: "tiles", resId: 7, w: 512, h: 256 };
let server: ReturnType<typeof serveFiles>;

beforeEach(() => {
  const tile = "512x512";
  const files = { "map/7/0_0.jpg": tile, "map/7/0_1.jpg": tile, "map/7/0_1.ktx": "", "map/7/thumb.jpg": "128x64" };
  server = serveFiles(resources, files);
  // Vitest runs the returned function after the test. It settles the requests first, so that no
  // load is under way when the cache is collected.
  return cleanUp;
});

async function cleanUp(): Promise<void> {
  await server.settle();
  TileCache.instance.gc();
  ticker.step();
}

const tileAt = (column: number) => {
  const tile = new BgTile().set({ mapWidth: GROUND.w, mapHeight: GROUND.h });
  tile.updatePos(GROUND.resId, 0, column);
  return tile;
};

// The images repeat, while `x` does not wrap. Column 4 is image 0 again at both widths, but column
// -1 is image 3 at 1024 and image 2 at 1000, where only three whole tiles of 256 fit. Row -1 of
// 600 gives 1, the last of two whole rows.
it.each([
  [1000, 2, 2],
  [1000, 4, 0],
  [1000, -1, 2],
  [1024, 4, 0],
  [1024, -1, 3],
  [1024, -4, 0],
])("on a map %i wide, column %i shows image %i", (width, column, image) => {
  expect(BgTileHelp.getTiteVO(7, width, 600, -1, column)).toMatchObject({ x: column * 256, bc: image, br: 1 });
});

it("loads an image once, and frees it after its last tile however often that was placed", async () => {
  const tiles = [tileAt(0), tileAt(2)];
  await server.settle();
  DispatcherManager.dispatch(QVEvent.GAME_RECONNECTION);
  expect(tiles.map(({ x, width }) => [x, width])).toEqual([
    [0, 256],
    [512, 256],
  ]);
  expect(server.requests).toHaveLength(1);

  const isKept: boolean[] = [];
  for (const tile of tiles) {
    tile.dispose();
    await cleanUp();
    isKept.push(resources.getTexture("map/7/0_0.jpg") !== undefined);
  }
  expect(isKept).toEqual([true, false]);
});

it("ignores an image that it no longer wants", async () => {
  const tile = tileAt(1);
  await server.settle();
  // Both moves come before the server settles, so an answer for column 0 finds the tile back at
  // column 1.
  tile.updatePos(7, 0, 0);
  tile.updatePos(7, 0, 1);
  await server.settle();
  expect(tile.texture).toBe(resources.getTexture("map/7/0_1.jpg"));
  tile.dispose();
});

it("takes a compressed tile only where the content has one", () => {
  KTXSupport.mapTileSuffix = ".ktx";
  onTestFinished(() => void Object.assign(KTXSupport, { mapTileSuffix: undefined }));
  expect([tileUrl(7, 0, 0), tileUrl(7, 0, 1)]).toEqual(["map/7/0_0.jpg", "map/7/0_1.ktx"]);
});

// The borderless window is 5 by 7 tiles and starts one column before the camera's. At -10 the
// camera is in column -1, so the window starts at -2 * 256 = -512. At half scale it takes twice as
// many tiles each way: 10 * 14 = 140.
it.each([
  ["bordered", 0, 1, 0, { tiles: 2, left: 0, x: 0 }],
  ["borderless", BgMode.noborder, 1, -10, { tiles: 35, left: -512, x: 0 }],
  ["sideways", BgMode.noborder | BgMode.sideways, 1, 2_560_000, { tiles: 5, left: 2_559_744, x: 0 }],
  ["half-speed", BgMode.noborder, 0.5, 400, { tiles: 140, left: 0, x: 200 }],
])("keeps only the window round the camera on a %s layer", (_kind, mode, scale, cameraX, expected) => {
  const layer = new BgLayer(mode, { ...GROUND, scale });
  layer.updateCamera(5000, 0);
  layer.updateCamera(cameraX, 0);
  const left = Math.min(...layer.children.map(({ x }) => x));
  // `toEqual` tells -0 from 0, so `abs` lets an unshifted layer pass with either.
  expect({ tiles: layer.numChildren, left, x: Math.abs(layer.x) }).toEqual(expected);
  layer.dispose();
});

it.each([1, 0.5])("draws the tiles that cover the stage and hardly more, lap after lap, at scale %d", (scale) => {
  const layer = new BgLayer(BgMode.noborder, { ...GROUND, scale });
  const side = GConfig.$TILE_SIZE * scale;
  const { stageWidth, stageHeight } = StageManager;
  for (let x = -300, y = 0; x < 3 * GROUND.w; x += 37, y += 11) {
    layer.updateCamera(x, y);
    const drawn = layer.children.filter((tile) => tile.visible);
    const lefts = drawn.map((tile) => layer.x + tile.x * scale - x);
    const tops = drawn.map((tile) => layer.y + tile.y * scale - y);
    // How far the tiles reach beyond the stage at the left, right, top and bottom; below 0, a
    // strip would be bare.
    const spare = [-Math.min(...lefts), Math.max(...lefts) + side - stageWidth];
    spare.push(-Math.min(...tops), Math.max(...tops) + side - stageHeight);
    expect(spare.filter((rim) => rim < 0 || rim > side + 32)).toEqual([]);
    // A hole in the grid would give fewer tiles than columns times rows, a double more.
    expect(drawn).toHaveLength(new Set(lefts).size * new Set(tops).size);
  }
  layer.dispose();
});
