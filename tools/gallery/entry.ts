// The script of gallery.html. `?page=<id>` opens a page; with `&openId=<account>` the gallery opens over the game.

import { addSecondWave, SECOND_WAVE_RESOURCE } from "@/core/config/GameData";
import { GEvent } from "@/core/events/GEvent";
import { GEventHandler } from "@/core/events/GEventHandler";
import { loadMainGroup } from "@/core/resources/loadMainGroup";
import { Language, type LanguagePack } from "@/core/text/Language";
import { atOnce, resources, SECOND_WAVE_GROUP } from "@/engine";
import { boot } from "@/main/boot";
import gamePage from "../../index.html?raw";
import { GalleryView } from "./GalleryView";

/**
 * The gallery has its own HTML page, so it takes the style elements from the text of the game's
 * page. Nothing else of the parsed document is used.
 */
function borrowPageStyle(): void {
  document.head.append(...new DOMParser().parseFromString(gamePage, "text/html").querySelectorAll("style"));
}

/**
 * Starts the game by importing its entry, and is done once `SEND_OVER` has arrived.
 */
async function runGame(): Promise<void> {
  const listeners = new GEventHandler();
  // Listens before the import, since an event sent while the entry loads would otherwise be missed
  // and the wait would never end.
  const started = new Promise<void>((resolve) => listeners.addGevent(GEvent.SEND_OVER, () => resolve()));
  await import("@/main/entry");
  await started;
  listeners.dispose();
}

/**
 * Stands in for the game's own loading when the gallery opens alone.
 */
async function loadTexts(): Promise<void> {
  await loadMainGroup();
  await resources.loadGroup(SECOND_WAVE_GROUP);
  Language.init(await resources.loadJson<LanguagePack>("language_json"));
  atOnce(addSecondWave(await resources.load(SECOND_WAVE_RESOURCE, "text")));
}

async function start(): Promise<void> {
  const query = new URLSearchParams(location.search);
  // The mere presence of `openId` decides, so an empty `?openId=` also starts the game.
  const overGame = query.has("openId");
  borrowPageStyle();
  const { stage } = await boot();
  await (overGame ? runGame() : loadTexts());
  // Comes after the game or the texts are ready, as `open` builds the first page at once. Without
  // `?page=` the id is `null`, which matches no page.
  GalleryView.open(stage, { page: query.get("page"), overGame });
}

void start();
