import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { defineServerFeature, Order } from "@sandbox/server/runtime";
import { installGameData } from "@/core/config/GameData";

/** The server reads the very tables that the client loads, so the shared rules agree on both sides. */
export default defineServerFeature({
  order: Order.First,
  async setUp({ resourceDir }) {
    installGameData(JSON.parse(await readFile(join(resourceDir, "data/config_data.json"), "utf8")));
  },
});
