import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { defineServerFeature, Order } from "@sandbox/server/runtime";
import { addSecondWave, installGameData } from "@/core/config/GameData";
import { atOnce } from "@/engine/time/inSlices";

/** The server reads the very tables that the client loads, so the shared rules agree on both sides. */
export default defineServerFeature({
  order: Order.First,
  async setUp({ resourceDir }) {
    const read = (name: string) => readFile(join(resourceDir, "data", name), "utf8");
    const [firstWave, secondWave] = await Promise.all([read("config_data.json"), read("second_wave.txt")]);
    installGameData(JSON.parse(firstWave));
    atOnce(addSecondWave(secondWave));
  },
});
