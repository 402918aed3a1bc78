/*
 * Registers the sample screens with a running game, and offers a table of functions that open
 * shared pop-ups with sample data. `installSamples` has to run before a sample frame is opened by
 * its id. The frame classes are imported above as types only; their code arrives through the
 * dynamic imports given to the registrations.
 */
import { App } from "@/core/App";
import { Currency } from "@/core/goods/currencies";
import { addJump } from "@/core/links/addJump";
import { BuyType } from "@/widgets/buy/buyTypes";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BaseSweepView } from "@/widgets/reward/BaseSweepView";
import { AttrbutBaseFrame, SpecialAttrTips } from "@/widgets/tips/AttrbutBaseFrame";
import type { SampleHubFrame, SamplePictureFrame, SampleTabFrame, SampleVaultFrame } from "./SampleFrames";
import type { SampleMarketFrame } from "./SampleMarketFrame";
import { SAMPLE_HELP, SAMPLE_HERB, SAMPLE_MARKET_JUMP, SAMPLE_PREVIEW } from "./sampleIds";

/**
 * This affects types only. A new sample frame needs an entry here and a call of `addFrame` below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SampleTabFrame: SampleTabFrame;
    SampleHubFrame: SampleHubFrame;
    SampleVaultFrame: SampleVaultFrame;
    SamplePictureFrame: SamplePictureFrame;
    SampleMarketFrame: SampleMarketFrame;
  }
}

let installed = false;

/** Does for the sample screens what a feature's start-up does, in a game that is already running. */
export function installSamples(): void {
  // The flag belongs to the module, so later calls return here and register nothing a second time.
  if (installed) return;
  installed = true;
  for (const id of ["SampleTabFrame", "SampleHubFrame", "SampleVaultFrame", "SamplePictureFrame"]) {
    // The four ids share one module, which is evaluated once however often it is imported.
    App.ui.addFrame(id, () => import("./SampleFrames"));
  }
  App.ui.addFrame("SampleMarketFrame", () => import("./SampleMarketFrame"));
  const page = lazyPage("SampleNotePage", () => import("./SampleNotePage"));
  // Adds a tab from outside the frame's own table. That table uses the numbers 1 to 7 as keys, so
  // `note` clashes with none of them.
  addHubTab("SampleHubFrame", { key: "note", label: "gallery_note", page });
  addJump(SAMPLE_MARKET_JUMP, () => App.ui.open("SampleMarketFrame"));
  // Stored under the same id as the jump above. It gives true whatever the state of the game.
  App.goods.jumpIdRedFunc[SAMPLE_MARKET_JUMP] = () => true;
}

class SampleAttributes extends AttrbutBaseFrame {
  protected override updateView(): void {
    // The second set leaves out `hp`, so the view gets sets of unequal length.
    this.showAttr([{ atk: 860, hp: 17200 }, { atk: 52 }]);
  }
}

class SampleSpecialAttributes extends SpecialAttrTips {
  protected override updateView(): void {
    this.showAttr([]);
    this.parts.specialAttrLab.text = "集齐四件后，攻击时有几率震慑敌人。";
  }
}

/**
 * `goods` cycles through these six kinds while the count keeps rising: at n = 7 it takes the
 * second kind, 7 % 6 = 1, with a count of 9. The remainder stays in range, so the fallback to 0 is
 * not reached.
 */
const KINDS = [Currency.gold, SAMPLE_HERB, Currency.point, Currency.fcul, Currency.diamond, Currency.lingqi];
const goods = (length: number) =>
  Array.from({ length }, (_, n) => ({ tid: KINDS[n % KINDS.length] ?? 0, count: n + 2 }));
/**
 * Spread into both `BuyNumberFrame` samples, which add their own type; only the arena one adds VIP
 * figures.
 */
const OFFER = { price: 20, goodsId: Currency.point, canBuy: 3, allowed: 3, maximum: 5 };

/** Every shared pop-up with something to show. */
export const SAMPLE_POPUPS = {
  // The entries are functions, so no pop-up opens until one is called.
  sources: () => OutputAlert.show(SAMPLE_HERB),
  attempts: () => App.ui.showPopup("BuyNumberFrame", { ...OFFER, type: BuyType.Arena, vipGrade: 4, vipCount: 8 }),
  catches: () => App.ui.showPopup("BuyNumberFrame", { ...OFFER, type: BuyType.FactoryCatch }),
  help: () => App.ui.showPopup("HelpDescFrame", SAMPLE_HELP),
  preview: () => App.ui.showPopup("PreviewFrame", goods(23)),
  previewByKey: () => App.ui.showPopup("BasePreivewPop", SAMPLE_PREVIEW),
  attributes: () => App.ui.popup(null, SampleAttributes),
  specialAttributes: () => App.ui.popup(null, SampleSpecialAttributes),
  reward: () => App.ui.showPopup("RewardBoxFrame", goods(6)),
  longReward: () => App.ui.showPopup("RewardMotBoxFrame", goods(30), "三十连抽"),
  sweep: () => App.ui.popup(null, BaseSweepView, null, { type: 1, name: "赤焰虎王", cap: 860, head: 201 }, () => {}),
};
