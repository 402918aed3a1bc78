import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { loadGameData } from "@tests/unit/loadGameData";
import { expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { appendTo } from "@/core/utils/lists";
import { SPEED_UP_ICON } from "@/items/refining/protocol";
import { ensureTestContent } from "../../../../tools/build/ensureContent";
import { paths } from "../../../../tools/paths";

/** The price of hurrying the furnace is no goods, and shows the hourglass that pays it. */
const MEANT_TO_BE_ALIKE = [SPEED_UP_ICON];

await ensureTestContent();
loadGameData();

/** Goods that are meant to look alike, such as the tiers of a helmet, are given one picture, and so have one file. */
it("gives no goods the picture of others by accident, as a price would seem to be paid with them", () => {
  const folder = join(paths.resources, "icons/goods");
  const icons = new Map<string, number[]>();
  for (const file of readdirSync(folder)) {
    const icon = Number.parseInt(file, 10);
    if (!MEANT_TO_BE_ALIKE.includes(icon)) appendTo(icons, readFileSync(join(folder, file), "base64"), icon);
  }
  const alike = [...icons.values()].filter(({ length }) => length > 1);
  const nameOf = (icon: number) => `${icon} ${TemplateManager.getGoodsTempsById(icon)?.name}`;
  expect(alike.map((group) => group.map(nameOf).join(" and "))).toEqual([]);
});
