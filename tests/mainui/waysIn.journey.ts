/*
 * Follows the main screen's buttons, and the announced functions, to where they lead. The journeys
 * compare each button's dot with what calls behind it, look for prompts to pay where paying is
 * off, and enter functions at the chapter that announces them. Each gathers its findings and
 * compares them with an empty list at the end, so one run names them all.
 */
import { DAY, type Player } from "@sandbox/server/runtime";
import { updatePack } from "@sandbox/server/shop/packStates";
import { TemplateManager } from "@/core/config/TemplateManager";
import { groupBy } from "@/core/utils/lists";
import { expect, journey } from "../driver";

/**
 * Only the journey about calls skips these types; the one about paying follows them as well.
 */
const EXCEPTIONS: Readonly<Record<string, string>> = {
  cp_npc: "leads into a story",
  marriage: "calls for a new offer until the first look",
  zero_pack: "likewise",
  favour_pack_1: "likewise",
  pp_lucky_draw: "calls once a day for a draw that a payment earns",
  xian_yu_pack: "leaves the call to buy for jade to its pages",
  privilege_card: "leaves the call to the aura's button, which leads to the cards too",
};

/** So that no way in is lit for another pack alone. */
function leaveOneFreePackOfAKind(player: Player): void {
  // A missing price counts as free, just like 0.
  const free = TemplateManager.getRows("indulgencegifttemp").filter(({ price }) => !price);
  // The first pack of each `mastype` stays available and the others are set to their limit, or to
  // 1 without one. Of three free packs of a kind, two are used up.
  for (const [, ...others] of Object.values(groupBy(free, ({ mastype }) => mastype))) {
    for (const pack of others) updatePack(player, pack, { count: pack.limit ?? 1 });
  }
}

journey("a button of the main screen calls exactly while something behind it does", async ({ game }) => {
  journey.slow();
  await game.skip(8 * DAY);
  await game.login("veteran");
  await game.onServer(leaveOneFreePackOfAKind);
  await game.advance(3000);

  const faults: string[] = [];
  for (const type of await game.evaluate(({ waysIn }) => waysIn())) {
    if (type in EXCEPTIONS) continue;
    // `follow` clears the screen first and reads the dot before it clicks, so nothing needs
    // closing between two buttons.
    const calls = await game.evaluate(({ follow }, type) => follow(type), type);
    await game.advance(600);
    const { hasDot, litTabs } = await game.evaluate(({ whatCalls }) => whatCalls());
    // The two directions differ in strictness: a lit button is content with any dot behind it,
    // while a dark one is faulted only for lit tabs.
    if (calls && !hasDot) faults.push(`${type} calls, but nothing behind it`);
    if (!calls && litTabs.length > 0) faults.push(`${type} is dark, but not ${litTabs.join(" and ")} behind it`);
  }
  expect(faults).toEqual([]);
});

journey("where paying is not allowed, nothing behind the main screen's buttons asks for money", async ({ game }) => {
  journey.slow();
  await game.login("veteran", { seed: (player) => player.runGmCommand("vip 0") });
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.advance(3000);

  const asking = new Set<string>();
  for (const type of await game.evaluate(({ waysIn }) => waysIn())) {
    await game.evaluate(({ follow }, type) => follow(type), type);
    const seen: string[] = [];
    // The first name is made up for the page that opens by itself. `turnOn` passes over the tabs
    // in `seen`, and the loop ends when it finds no other.
    for (let tab: string | undefined = "its first page"; tab; ) {
      await game.advance(400);
      for (const text of await game.evaluate(({ textsBehind }) => textsBehind())) {
        // Matches a bare price such as `6元` or a label such as `前往充值`, but not a longer sentence
        // that merely mentions an amount.
        if (/^\d+元$|^(前往)?充值$|再充值/.test(text)) asking.add(`${type}, ${tab}: ${text}`);
      }
      seen.push(tab);
      tab = await game.evaluate(({ turnOn }, seen) => turnOn(seen), seen);
    }
  }
  expect([...asking]).toEqual([]);
});

journey("a function can be entered as soon as it is announced", async ({ game }) => {
  await game.login("ann");
  const shut: string[] = [];
  for (const { chapter, switchId, name } of await game.evaluate(({ announcements }) => announcements())) {
    await game.gm(`chapter ${chapter}`);
    await game.evaluate(({ enterFunction }, id) => enterFunction(id), switchId);
    await game.advance(600);
    // A frame or a popup will do, since functions may open either.
    if (!(await game.evaluate(({ App }) => App.ui.existUI || App.layer.popLayer.numChildren > 0))) shut.push(name);
  }
  expect(shut).toEqual([]);
});
