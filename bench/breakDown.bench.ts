import { bodyParts } from "@sandbox/content/role/soul/supplies";
import { pieceId } from "@/core/goods/goodsKinds";
import { UIConst } from "@/core/ui/UIConst";
import { defineBench } from "../tools/bench/defineBench";
import { skipPixels } from "./skipPixels";
import { median, percentile } from "./timing";
import { withGame } from "./withGame";

/** With the veteran's own, they fill the 300 tiles, and neighbouring rows differ. */
const PIECES_PER_KIND = 6;
const GRADES = [1, 2, 3, 4, 5, 6];
/** A brisk fling: a new row comes in at every second frame. */
const FLING_PIXELS = 55;
const FRAMES_PER_RUN = 10;
const RUNS = 10;
/** Half of a frame at 60 Hz. */
const LIMIT_MS = 8;

export default defineBench(() =>
  withGame(async (game) => {
    await skipPixels(game.page);
    await game.login("veteran");
    const kinds = bodyParts(1).flatMap((part) => GRADES.map((grade) => pieceId(part, grade)));
    await game.onServer((player) => {
      for (const tid of kinds) player.runGmCommand(`give ${tid} ${PIECES_PER_KIND}`);
    });
    await game.openFrame(UIConst.SOUL);
    await game.tap("bodyBtn");
    await game.tap("SoulBodyView > analyBtn");
    await game.advance(1000);
    const time = (frames: number, pixels: number) =>
      game.evaluate(({ timeGridScrolling }, run) => timeGridScrolling(run), { frames, pixels });
    await time(FRAMES_PER_RUN, FLING_PIXELS);
    const atRest = await time(FRAMES_PER_RUN, 0);
    // In runs, between which the icons that were asked for arrive.
    const times: number[] = [];
    for (let run = 0; run < RUNS; run++) times.push(...(await time(FRAMES_PER_RUN, FLING_PIXELS)));
    const unit = "ms of script a frame";
    return [
      { name: "the 300-tile break-down grid at rest, median", value: median(atRest), unit },
      { name: "scrolling it, median", value: median(times), unit },
      { name: "scrolling it, 95th percentile", value: percentile(times, 95), unit, limit: LIMIT_MS },
    ];
  }),
);
