/*
 * Sets up resource loading on a real stage, loads one test card as a plain picture, out of a sheet
 * and as an icon, and publishes functions on window.assets to draw and read them. One bitmap shows
 * whichever variant is asked for over a coloured ground. The cards are loaded before window.assets
 * is set, while the sound is loaded when it is played.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { ProcessorType } from "@/core/resources/compressed/ProcessorType";
import { IconManager } from "@/core/resources/IconManager";
import { installResources } from "@/core/resources/installResources";
import { SoundIds } from "@/core/sound/SoundIds";
import { Bitmap, createStage, resources, Shape, SoundChannel, type Texture } from "@/engine";
import { loseAndRestoreContext } from "./loseAndRestoreContext";

const CARD_SIZE = 96;
const BACKGROUND = 0x40a070;

export interface ResourcesPage {
  format: string;
  /** The files that were fetched for the test card. */
  fetched(): string[];
  /** Draws the test card over a colour, and answers with its red, green and blue values. */
  pixels(variant: "plain" | "sheet" | "icon"): number[];
  loseAndRestoreContext(): Promise<void>;
  /** Resolves when a click has been heard to its end, with the milliseconds that took. */
  playClick(): Promise<number>;
}

declare global {
  interface Window {
    assets: ResourcesPage;
  }
}

export default async function loadCards(): Promise<void> {
  LoadingConst.res_path = "/resource/";
  const stageMade = createStage(document.body);
  // Handed the promise, not the stage, so installing can begin while the stage is still being
  // made.
  await installResources(stageMade);
  const stage = await stageMade;
  await resources.loadManifest(LoadingConst.res_path);
  const variants: Record<string, Texture> = {
    plain: await resources.load("icons/check/card.png", "image"),
    sheet: await resources.load("texture_check_card_png", "image"),
    icon: await resources.load("icons/check/card.ktx", ProcessorType.KTX_PNG),
  };
  // Lies behind the card, so that alpha affects the colours that are read: a wrong alpha shows as
  // a wrong colour.
  stage.addChild(new Shape().rect(0, 0, 200, 200).fill(BACKGROUND));
  const card = stage.addChild(new Bitmap());

  window.assets = {
    format: LoadingConst.TEXTURE_COMPRESSED,
    // Keeps the file name and cuts off a query: texture_check.ktx?v=1 would count as
    // texture_check.ktx.
    fetched: () =>
      performance.getEntriesByType("resource").flatMap(({ name }) => name.match(/texture_check[^?]*/)?.[0] ?? []),
    pixels(variant) {
      const copy = new OffscreenCanvas(CARD_SIZE, CARD_SIZE).getContext("2d");
      if (!stage.surface || !copy) throw new Error("There is nothing to draw on");
      card.texture = variants[variant] ?? null;
      stage.surface.draw();
      copy.drawImage(stage.surface.canvas, 0, 0, stage.stageWidth, stage.stageHeight);
      // Drops each fourth value, the alpha, which leaves 96 * 96 * 3 = 27648 numbers.
      return [...copy.getImageData(0, 0, CARD_SIZE, CARD_SIZE).data].filter((_, index) => index % 4 < 3);
    },
    async loseAndRestoreContext() {
      if (stage.surface) await loseAndRestoreContext(stage.surface.canvas);
    },
    async playClick() {
      const sound = await resources.load(IconManager.getSoundByName(SoundIds.click_1), "sound");
      // Taken after loading, so only the playing is timed.
      const start = performance.now();
      await new Promise<void>((resolve) => {
        new SoundChannel(sound, 3).onComplete = resolve;
      });
      return performance.now() - start;
    },
  };
}
