import { App } from "@/core/App";
import { GAME_DATA_RESOURCE, type GameData, installGameData } from "@/core/config/GameData";
import { mergeStaticData, type StaticValues } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GEventHandler } from "@/core/events/GEventHandler";
import { QVEvent } from "@/core/events/QVEvent";
import { BaseManager } from "@/core/features/BaseManager";
import { GConfig } from "@/core/GConfig";
import type { Handover } from "@/core/host/Handover";
import { LoadingConst } from "@/core/host/LoadingConst";
import { ErrorReporter } from "@/core/log/ErrorReporter";
import { vyr } from "@/core/log/vyr";
import { JsonWebSocketTransport } from "@/core/net/JsonWebSocketTransport";
import type { Transport } from "@/core/net/Transport";
import { loadData, loadMainGroup } from "@/core/resources/loadMainGroup";
import { Language, type LanguagePack } from "@/core/text/Language";
import { NoSleepUtil } from "@/core/utils/NoSleepUtil";
import { MAP_GROUP, resources, type Stage } from "@/engine";
import { FIRST_WAVE_POPUPS, firstWave } from "./firstWave";
import { SecondWaveLoader } from "./SecondWaveLoader";

declare module "@/core/App" {
  interface AppMembers {
    /** What the login part has learned. */
    handover: Handover;
  }
}

const LANGUAGE_RESOURCE = "language_json";

/** Further sources of `StaticData`, where a build has them. Later ones overwrite earlier ones. */
const STATIC_DATA_RESOURCES = [
  "skill_effect_json",
  "avatarchat_json",
  "shikigtreasure_json",
  "skill_effect_boss_json",
  "plot_data_json",
  "history_event_json",
];

/** The share of the progress that loading takes; the rest is the server's initial data. */
const LOADING_SHARE = 0.9;

let start: Promise<void> | undefined;

/**
 * Starts the first wave of features, and resolves when the server's initial data have arrived. It rejects when the
 * resources or the server cannot be had, and may then be called again.
 */
export async function startGame(stage: Stage, handover: Handover): Promise<void> {
  const transport = new JsonWebSocketTransport(handover.ip, handover.port);
  transport.dial();
  App.handover = handover;
  await Promise.all([
    loadMainGroup((loaded, total) => handover.onProgress?.((LOADING_SHARE * loaded) / total)),
    startOnce(stage),
  ]);
  await enterWorld(handover, transport);
  handover.onProgress?.(1);
  NoSleepUtil.enable();
  DispatcherManager.dispatch(QVEvent.GAME_START);
}

/** The texts on the map come while the server answers, or later for a newcomer: the opening has its own few words. */
async function enterWorld(handover: Handover, transport: Transport): Promise<void> {
  if (handover.isNew) {
    await connect(handover, transport);
    resources.loadGroup(MAP_GROUP).catch((error) => vyr.warn(error));
  } else {
    await Promise.all([connect(handover, transport), resources.loadGroup(MAP_GROUP)]);
  }
}

/** The features need the data, and not the pictures, which come meanwhile. */
function startOnce(stage: Stage): Promise<void> {
  start ??= installData().then(
    () => startFeatures(stage),
    (error) => {
      start = undefined;
      throw error;
    },
  );
  return start;
}

async function installData(): Promise<void> {
  await loadData();
  Language.init(await resources.loadJson<LanguagePack>(LANGUAGE_RESOURCE));
  installGameData(await resources.loadJson<GameData>(GAME_DATA_RESOURCE));
  for (const name of STATIC_DATA_RESOURCES.filter((name) => resources.has(name))) {
    mergeStaticData(await resources.loadJson<{ StaticData?: Partial<StaticValues> }>(name));
  }
}

function startFeatures(stage: Stage): void {
  GConfig.$DEBUG = LoadingConst.DEBUG;
  ErrorReporter.watchLog();
  const manager = new BaseManager(firstWave);
  manager.initGConfig(stage);
  manager.initSetting(stage);
  const secondWave = new SecondWaveLoader((features) => manager.startMore(features, stage));
  DispatcherManager.addListener(QVEvent.ACTIVATE, App.socket.wake, App.socket);
  window.addEventListener("online", () => App.socket.wake());
  App.ui.setPrerequisite((id) => (FIRST_WAVE_POPUPS.includes(id) ? undefined : secondWave.load()));
}

function connect({ uid, loginKey }: Handover, transport: Transport): Promise<void> {
  const listeners = new GEventHandler();
  const initialData = new Promise<void>((resolve, reject) => {
    listeners.addGevent(GEvent.ENTER_WORLD, () => resolve());
    listeners.addGevent(GEvent.LINK_ENDED, (reason) =>
      reject(new Error(`No connection to the game server: ${reason}`)),
    );
  });
  App.socket.recordPushes();
  App.socket.connect(transport, { uid, loginKey });
  return initialData.finally(() => listeners.dispose());
}
