/*
 * Checks pages that leave out a row until the player holds its item. A table describes how to
 * reach each list, and one journey walks through it: take the item away on the server, open the
 * page, choose a row, give the item, and compare. The list must grow by one row and keep its
 * selection, without the page being opened again.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { expect, type Game, journey } from "@tests/driver";
import { receive } from "@tests/support/steps";
import { SkillTrack } from "@/battle/skills/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { DevourTrack } from "@/cultivation/devour/protocol";
import { ShikigamiPage } from "@/shikigami/frame/ShikigamiPage";
import { SkgmType } from "@/shikigami/model/protocol";

const FIRE = 1;
const QILIN_TOKEN = 500530916;

/**
 * One page under test. Its open must end with the list on show, because the journey looks the list
 * up right afterwards.
 */
interface HiddenRow {
  what: string;
  open(game: Game): Promise<void>;
  /** A list of the page, in which the row of this index is chosen beforehand. */
  list: string;
  chosen: number;
  /**
   * Taken away before the page opens and given back while it is open, so its arrival is what
   * brings the row out.
   */
  item: number;
}

const HIDDEN_ROWS: HiddenRow[] = [
  {
    what: "treasure",
    open: (game) => game.openFrame(UIConst.SHIKIGAMI, ShikigamiPage.Treasures, FIRE),
    list: "SkgTreasureView > cardList",
    chosen: 1,
    item: itemOf(SkgmType.Treasure, 11),
  },
  {
    what: "secret art",
    async open(game) {
      await game.openFrame("SealedBookFrame");
      await game.tap("mishuBtn");
    },
    list: "MiShuView > artList",
    chosen: 1,
    item: itemOf(SkillTrack.Secret, 4),
  },
  {
    what: "kind of heads",
    async open(game) {
      await game.openFrame(UIConst.ROLE);
      await game.tap("RoleFrame > headBtn");
    },
    list: "HeadImgView > groupList",
    chosen: 1,
    item: QILIN_TOKEN,
  },
  {
    what: "food",
    async open(game) {
      await game.openFrame(UIConst.TURNUP);
      await game.tap("devourTab");
    },
    list: "DevourView > foodList",
    chosen: 1,
    item: itemOf(DevourTrack.Food, 10),
  },
];

journey("what is hidden comes to light on an open page with its item, and the choice stays", async ({ game }) => {
  await game.login("veteran");
  const read = (list: string) =>
    game.evaluate(({ find }, target) => {
      // The selected row travels as JSON and is compared by content, so the list may replace the
      // object as long as the data stays the same.
      const { items, selectedItem } = find(target) as unknown as { items: unknown[]; selectedItem: unknown };
      return { count: items.length, selected: JSON.stringify(selectedItem) };
    }, list);
  for (const { what, open, list, chosen, item } of HIDDEN_ROWS) {
    // The veteran may hold some already.
    await game.onServer((player) => charge(player, [{ tid: item, count: countOf(player, item) }], GoodsReason.Quiet));
    // Must follow the charge, or the row could already be in the first count.
    await open(game);
    // Reflect.get reaches select without its being in the static type, and call keeps the list as
    // its this.
    await game.evaluate(({ find }, [target, index]) => Reflect.get(find(target), "select").call(find(target), index), [
      list,
      chosen,
    ] as const);
    const before = await read(list);
    await receive(game, item, 50);
    const after = await read(list);
    expect(after.count, what).toBe(before.count + 1);
    expect(after.selected, what).toBe(before.selected);
    // Clears the page away so that the next entry starts without it.
    await game.evaluate(({ App }) => App.ui.closeAll());
  }
});
