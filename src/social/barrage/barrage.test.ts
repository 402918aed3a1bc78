/*
 * Checks how `BarrageView` places and removes labels, and how two label classes word their lines.
 * `Lanes` opens the view's protected members so that a test can set the lanes, refill at will and
 * step frames by hand. Only the camp lookup is faked; goods and previews come from
 * `TemplateManager`.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeAll, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { parseGoodsList } from "@/core/goods/goodsList";
import { DisplayObject, ticker } from "@/engine";
import { CampaignManager } from "@/pve/campaign/CampaignManager";
import { BarrageManager } from "./BarrageManager";
import { BarrageView, type MovingLabel } from "./views/BarrageView";
import { ManyBossBarrageLabel } from "./views/ManyBossBarrageLabel";
import { SWarBarrageLabItem } from "./views/SWarBarrageLabItem";

beforeAll(async () => {
  await startTestApp(
    defineFeature({ models: () => ({ barrage: BarrageManager.instance, campaign: new CampaignManager() }) }),
  );
});

class Lanes extends BarrageView<string> {
  lines: string[] = [];

  constructor() {
    super("Lanes");
  }

  get lanes(): number[] {
    return this.rowPosition;
  }

  set lanes(positions: number[]) {
    this.rowPosition = positions;
  }

  get moving(): readonly MovingLabel[] {
    return this.barrageArr;
  }

  protected override setWH(): void {
    this.set({ width: 508, height: 320 });
  }

  protected override source(): string[] {
    return this.lines;
  }

  /**
   * A fixed width of 100 makes every expected position below computable.
   */
  protected override createLabel(): MovingLabel {
    return new DisplayObject().set({ width: 100 });
  }

  override createBarragePool(): void {
    super.createBarragePool();
  }
}

it("puts each line into the lane that is free first, and no more lines than may move", () => {
  const view = new Lanes();
  view.ensureCreated();
  view.lanes = [600, 200, 200];
  view.lines = ["a"];
  view.createBarragePool();
  expect(view.moving).toMatchObject([{ row: 1, x: 508 }]);
  // Lanes 1 and 2 tie at 200 and the lower index wins. The label starts at the right edge, 508,
  // since 200 lies inside the view; its width and the gap of 250 then give 858.
  expect(view.lanes).toEqual([600, 508 + 100 + 250, 200]);

  view.lines = Array.from({ length: 20 }, String);
  view.createBarragePool();
  view.createBarragePool();
  // One label already moves, so the first call places 7 of the 20 lines and leaves 13. The second
  // finds no room and takes nothing.
  expect([view.moving.length, view.lines.length]).toEqual([App.barrage.maxBarrage, 13]);
  // With three lanes in 320 pixels the possible heights are about 31 apart, less than a label's
  // 34, so labels of neighbouring lanes could overlap without the check in `initBarrage`.
  const covered = view.moving.filter(({ x, y }, index) =>
    view.moving.slice(0, index).some((other) => Math.abs(other.x - x) < 100 && Math.abs(other.y - y) < 34),
  );
  expect(covered).toEqual([]);
  // At 1.2 pixels a frame, 600 frames move a label 720 pixels. The first needs only 608 to leave,
  // which makes room for waiting lines.
  for (let frame = 0; frame < 600; frame++) ticker.step();
  expect(view.moving.every(({ x, width }) => x + width >= 0)).toBe(true);
  expect(view.lines.length).toBeLessThan(13);
  view.dispose();
});

it("words deeds, and shows what players wrote as it stands", () => {
  const keys = Object.keys(TemplateManager.getTable("previewtemp")).slice(0, 3);
  const camp = { name: "洞府", pre: keys.join("|") };
  vi.spyOn(App.campaign, "getCampById").mockImplementation((id) => (id === 7 ? Object(camp) : undefined));
  const textOf = (line: string) => new ManyBossBarrageLabel().set({ text: line }).parts.textLab.text;
  const firstOf = (key = "") => {
    const [goods] = parseGoodsList(TemplateManager.getPreviewByKey(key));
    return `${TemplateManager.getGoodsTempsById(goods?.tid ?? 0)?.name}×${goods?.count}`;
  };
  // Kind 1 reads the preview at index 2 and kind 3 the one at index 1. The name's tags survive as
  // visible characters because they are escaped.
  expect(textOf("<b>ann</b>,1,7")).toBe(`<b>ann</b>在洞府获得${firstOf(keys[2])}`);
  expect(textOf("ann,3,7")).toContain(firstOf(keys[1]));
  // An unknown kind in a known camp gives an empty text, while a line without a camp is shown
  // whole.
  expect([textOf("ann,4,7"), textOf("<b>hi</b>")]).toEqual(["", "<b>hi</b>"]);

  const said = new SWarBarrageLabItem().set({ data: { uid: 1, name: "ann", text: "3##7", emoticon: true } });
  expect([said.parts.emoticons.numChildren, said.parts.textLab.text]).toEqual([2, "ann："]);
});
