import { bodyParts } from "@sandbox/content/role/soul/supplies";
import { UIConst } from "@/core/ui/UIConst";
import { pieceId } from "@/role/soul/rules/BodyRules";
import { defineBench } from "../tools/bench/defineBench";
import { median, percentile } from "./timing";
import { withGame } from "./withGame";

/** With the veteran's own, they fill the 300 tiles, and neighbouring rows differ. */
const PIECES_PER_KIND = 6;
const GRADES = [1, 2, 3, 4, 5, 6];
/** Half of a frame at 60 Hz. */
const LIMIT_MS = 8;

export default defineBench(() =>
  withGame(async (game) => {
    await game.login("veteran");
    const kinds = bodyParts(1).flatMap((part) => GRADES.map((grade) => pieceId(part, grade)));
    await game.onServer((player) => {
      for (const tid of kinds) player.runGmCommand(`give ${tid} ${PIECES_PER_KIND}`);
    });
    await game.openFrame(UIConst.SOUL);
    await game.tap("bodyBtn");
    await game.tap("SoulBodyView > analyBtn");
    await game.advance(1000);
    // The first sweep asks for the icons.
    await game.evaluate(({ timeGridScrolling }) => timeGridScrolling());
    const times = await game.evaluate(({ timeGridScrolling }) => timeGridScrolling());
    const unit = "ms of script a frame";
    return [
      { name: "scrolling the 300-tile break-down grid, median", value: median(times), unit },
      { name: "scrolling the 300-tile break-down grid, p95", value: percentile(times, 95), unit, limit: LIMIT_MS },
    ];
  }),
);
