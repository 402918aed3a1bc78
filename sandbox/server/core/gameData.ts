import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { defineServerFeature, Order } from "@sandbox/server/runtime";
import { addSecondWave, installGameData } from "@/core/config/GameData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { atOnce } from "@/engine/time/inSlices";

/** What stands in the stores, which a process that starts many servers need not fill for each. */
let installed: { from: string; tables: object } | undefined;

/** The server reads the very tables that the client loads, so the shared rules agree on both sides. */
export default defineServerFeature({
  order: Order.First,
  async setUp({ resourceDir }) {
    if (installed?.from === resourceDir && installed.tables === TemplateManager.allTemplateData) return;
    const read = (name: string) => readFile(join(resourceDir, "data", name), "utf8");
    const [firstWave, secondWave] = await Promise.all([read("config_data.json"), read("second_wave.txt")]);
    installGameData(JSON.parse(firstWave));
    atOnce(addSecondWave(secondWave));
    installed = { from: resourceDir, tables: TemplateManager.allTemplateData };
  },
});
