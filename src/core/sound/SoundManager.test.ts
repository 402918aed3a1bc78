/*
 * Runs `SoundManager` on served files with the audio replaced: decoding returns the file's own
 * text, and a fake channel enters `sounding` when made and leaves it when stopped. A test can so
 * read off what would be heard, and how loudly. A first play has to load, so `server.settle()`
 * comes before its check; `ticker.step` moves the fades and the instant by which clicks are
 * matched.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { beforeEach, expect, it, vi } from "vitest";
import { Container, resources, Stage, ticker } from "@/engine";
import { ClickSound3 } from "./ClickSound";
import { SoundManager } from "./SoundManager";

/**
 * `vi.mock` factories run before the imports, so the set that they share must be hoisted too.
 */
const sounding = vi.hoisted(() => new Set<{ sound: string; volume: number }>());

vi.mock("@/engine/sound/audioContext", () => ({
  decodeSound: async (bytes: ArrayBuffer) => new TextDecoder().decode(bytes),
}));
vi.mock("@/engine/sound/SoundChannel", () => ({
  SoundChannel: class {
    volume = 1;
    constructor(readonly sound: string) {
      sounding.add(this);
    }
    stop() {
      sounding.delete(this);
    }
  },
}));

const heard = () => [...sounding].map(({ sound, volume }) => `${sound} ${volume}`);
let sound: SoundManager;
let server: ReturnType<typeof serveFiles>;

beforeEach(() => {
  const names = ["a", "b", "click_2", "click_3"];
  server = serveFiles(resources, Object.fromEntries(names.map((name) => [`sound/${name}.mp3`, name])));
  sounding.clear();
  sound = new SoundManager();
});

it("restarts an effect unless it may overlap, and scales what is sounding", async () => {
  sound.playEff("a");
  await server.settle();
  sound.playEff("a");
  expect(heard()).toEqual(["a 1"]);
  sound.playEff("a", 1, true);
  sound.effVolume = 50;
  expect(heard()).toEqual(["a 0.5", "a 0.5"]);
});

it("plays nothing that was stopped, cut off or switched off while it loaded", async () => {
  // `b` cuts off `a` as the next voice line, `stopEff` ends `b`, and switching music off ends the
  // third, so each file arrives with `isplay` false.
  sound.playEff("a", 1, false, true);
  sound.playEff("b", 1, false, true);
  sound.stopEff("b");
  sound.playBgm("click_3");
  sound.bgmOpen = false;
  await server.settle();
  expect(heard()).toEqual([]);
});

it("fades the old music out under the new, and never plays one twice", async () => {
  sound.bgmVolume = 100;
  sound.playBgm("a");
  await server.settle();
  sound.playBgm("b");
  await server.settle();
  sound.bgmOpen = true;
  // Half of the 500 ms fade takes `a` from 1 to 0.5; the second step passes the end, where `a` is
  // stopped.
  ticker.step(250);
  expect([...sounding].map(({ volume }) => volume.toFixed(1))).toEqual(["0.5", "1.0"]);
  ticker.step(300);
  expect(heard()).toEqual(["b 1"]);
});

it("clicks once for a tap, with the sound that its handler chose", async () => {
  const tap = () => ["click_2", "click_3"].forEach((name) => void sound.playEff(name));
  tap();
  await server.settle();
  expect(heard()).toEqual(["click_3 1"]);
  // A new tick makes the next tap one of its own: in it `click_2` yields to `click_3`, and is
  // refused when asked for again.
  ticker.step();
  tap();
  sound.playEff("click_2");
  expect(heard()).toEqual(["click_3 1"]);
});

it("clicks again for a control that left the stage and came back", () => {
  const playEff = vi.spyOn(SoundManager.instance, "playEff").mockImplementation(() => {});
  const stage = new Stage();
  const control = stage.addChild(new Container());
  control.addChild(new ClickSound3());
  control.removeFromParent();
  control.dispatchTap();
  stage.addChild(control).dispatchTap();
  expect(playEff.mock.calls).toEqual([["click_3"]]);
});
