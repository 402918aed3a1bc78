import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { defineServerFeature, Order } from "@sandbox/server/runtime";
import { addSecondWave, installGameData } from "@/core/config/GameData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { atOnce } from "@/engine/time/inSlices";

/** What stands in the stores, which a process that starts many servers need not fill for each. */
let installed: { from: string; tables: object } | undefined;

/** The server reads the very tables that the client loads, and some of its own, so the shared rules agree on both sides. */
export default defineServerFeature({
  order: Order.First,
  async setUp({ resourceDir }) {
    if (installed?.from === resourceDir && installed.tables === TemplateManager.allTemplateData) return;
    const read = (name: string) => readFile(join(resourceDir, "data", name), "utf8");
    const files = ["config_data.json", "second_wave.txt", "server_tables.json"];
    const [firstWave = "", secondWave = "", own = ""] = await Promise.all(files.map(read));
    installGameData(JSON.parse(firstWave));
    atOnce(addSecondWave(secondWave));
    TemplateManager.addRows(JSON.parse(own));
    installed = { from: resourceDir, tables: TemplateManager.allTemplateData };
  },
});
