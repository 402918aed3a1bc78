/*
 * Declares the sweep's screens for the sample frames and popups, all after a login that installs
 * the samples. Frames are given by name, with the controls of their further tabs. Popups go
 * through one helper, which runs the chosen entry in the page and then advances the game by its
 * entrance time.
 */
import { defineScreens, type Screen } from "@tests/driver/sweep/defineScreens";
import type { SAMPLE_POPUPS } from "../../tools/gallery/screens/installSamples";
import { loginWithSamples } from "./loginWithSamples";

/**
 * Tapped to close the two reward popups, which get no button name here.
 */
const BESIDE = { x: 270, y: 940 };

/** @param playMs How long its entrance takes. */
function popup(name: keyof typeof SAMPLE_POPUPS, playMs = 0, close?: Screen["close"]): Screen {
  return {
    async open(game) {
      // The void drops what the popup call returns, so evaluate neither waits for it nor has to
      // pass it back.
      await game.evaluate(({ SAMPLE_POPUPS }, chosen) => void SAMPLE_POPUPS[chosen](), name);
      await game.advance(playMs);
    },
    close,
  };
}

export default defineScreens({
  start: (game) => loginWithSamples(game),
  screens: {
    tabs: { frame: "SampleTabFrame", tabs: { goals: "tab_1", subTabs: "tab_2" } },
    hub: { frame: "SampleHubFrame", tabs: { scrolled: "rightBtn" } },
    vault: { frame: "SampleVaultFrame" },
    pictureTabs: { frame: "SamplePictureFrame", tabs: { second: "TabButton[1]" } },
    market: { frame: "SampleMarketFrame" },
    sources: popup("sources"),
    attempts: popup("attempts"),
    catches: popup("catches"),
    help: popup("help"),
    preview: popup("preview"),
    previewByKey: popup("previewByKey"),
    attributes: popup("attributes"),
    specialAttributes: popup("specialAttributes"),
    reward: popup("reward", 1500, (game) => game.tap(BESIDE)),
    longReward: popup("longReward", 5000, (game) => game.tap(BESIDE)),
    sweep: popup("sweep", 1100, (game) => game.advance(3000)),
  },
});
