import { App } from "@/core/App";
import { addSecondWave, SECOND_WAVE_RESOURCE } from "@/core/config/GameData";
import { DispatcherManager, type SignalName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GEventHandler } from "@/core/events/GEventHandler";
import { QVEvent } from "@/core/events/QVEvent";
import { Curtain } from "@/core/features/Curtain";
import type { FeatureDefinition } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { LoadingConst } from "@/core/host/LoadingConst";
import { vyr } from "@/core/log/vyr";
import { PlayerPush } from "@/core/player/protocol";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { type Cancel, type GroupProgress, inSlices, resources, retryLater, SECOND_WAVE_GROUP, ticker } from "@/engine";

/** The first blows ask for their pictures and sounds, and those go first. */
const AFTER_FIRST_BLOW_MS = 600;
/** For a hero who finds nobody to strike, or a line that never falls quiet. */
const LONGEST_WAIT_MS = 12_000;
const POLL_MS = 100;
/** Older browsers remember a failed import, and a new release takes the old files away. */
const FAILURES_BEFORE_RELOAD = 3;
const TURNS_OF_TIME = [QVEvent.UPDATE_HOUR1, QVEvent.UPDATE_HOUR12, QVEvent.UPDATE_HOUR24];

interface Wave {
  features: readonly FeatureDefinition[];
  /** Their rows and texts; see `addSecondWave`. */
  data: string;
}

function* uploadPictures(): Generator<void> {
  const { surface } = App.stage.stage;
  if (!surface) return;
  for (const image of resources.imagesOfGroup(SECOND_WAVE_GROUP)) {
    yield* surface.upload(image);
    yield;
  }
}

const offerReload = () => Alert.offer(Language.getString("ui_load_reload"), { confirm: () => location.reload() });

/**
 * Fetches the features that the first fight does without, and starts them bit by bit while the fight goes on. To them
 * it is an ordinary login: they hear every push of the present link, and then `SEND_OVER`.
 */
export class SecondWaveLoader {
  private readonly listeners = new GEventHandler();
  private readonly inWorld = new Promise<void>((resolve) => this.listeners.addGevent(GEvent.ENTER_WORLD, resolve));
  private readonly missedTurns = new Set<SignalName>();
  /** The stacks that have changed in play, for the side tips and the shows of new cards. */
  private readonly missedGoods = new Set<number>();
  /** From the loss of a link until the next one has brought all its initial data. */
  private isCutOff = false;
  /** Whether the link was lost again before it had brought them. */
  private awaitsData = false;
  private onLinkRestored: (() => void) | undefined;
  private attempt: Promise<void> | undefined;
  private failures = 0;
  private cancelWait: Cancel | undefined;
  private withdrawOffer: Cancel | undefined;

  constructor(private readonly startFeatures: (features: readonly FeatureDefinition[]) => Iterable<unknown>) {
    this.listeners.addGevent(GEvent.ENTER_WORLD, () => (GConfig.FIGHT_FIRST ? this.waitForFight() : this.begin()));
    for (const loss of [GEvent.LINK_LOST, GEvent.LINK_ENDED]) {
      this.listeners.addGevent(loss, () => {
        this.awaitsData = this.isCutOff;
        this.isCutOff = true;
      });
    }
    this.listeners.addGevent(GEvent.LINK_RESUMED, () => !this.awaitsData && this.goOn());
    for (const turn of TURNS_OF_TIME) this.listeners.addGevent(turn, () => this.missedTurns.add(turn));
    this.listeners.addGevent(GEvent.GOODS_UPDATE, (ids) => {
      if (App.common.showsChanges) for (const id of ids) this.missedGoods.add(id);
    });
    App.socket.addEventListener(PlayerPush.sendOver, this.resume, this);
  }

  /** Waits no longer. Resolves when the features have started; rejects if this attempt fails, and plans the next. */
  load(): Promise<void> {
    this.cancelWait?.();
    this.attempt ??= this.fetch().then(
      (wave) => this.start(wave),
      (error: unknown) => {
        vyr.warn("The second wave of features has to wait", error);
        this.planRetry();
        throw error;
      },
    );
    return this.attempt;
  }

  private waitForFight(): void {
    if (this.attempt) return;
    const latest = ticker.now + LONGEST_WAIT_MS;
    let earliest = latest;
    this.listeners.addGevent(GEvent.PLAYER_STRIKES, () => {
      earliest = Math.min(earliest, ticker.now + AFTER_FIRST_BLOW_MS);
    });
    this.cancelWait = ticker.every(POLL_MS, () => {
      if (ticker.now >= (resources.inFlight > 0 ? latest : earliest)) this.begin();
    });
  }

  private resume(): void {
    if (!this.isCutOff) return;
    this.missedTurns.clear();
    this.goOn();
  }

  private goOn(): void {
    this.isCutOff = false;
    this.onLinkRestored?.();
    this.begin();
  }

  /** Nobody waits for this attempt, and it reports its own failure. */
  private begin(): void {
    this.load().catch(() => {});
  }

  private async fetch(): Promise<Wave> {
    const shares = { code: 0, art: 0 };
    const note = (part: keyof typeof shares, share: number) => {
      shares[part] = share;
      App.common.noteLoaded((shares.code + shares.art) / 2);
    };
    const importing = import("./secondWave").then(({ importSecondWave }) =>
      importSecondWave((share) => note("code", share)),
    );
    const fetching = this.fetchResources((loaded, total) => note("art", loaded / total));
    const [features] = await Promise.all([importing, fetching, this.inWorld]);
    const data = await resources.load(SECOND_WAVE_RESOURCE, "text");
    // The features would begin on stale data or half of the fresh, and their first requests would be dropped.
    if (this.isCutOff) throw new Error("The link is down");
    return { features, data };
  }

  private async fetchResources(onProgress: GroupProgress): Promise<void> {
    await resources.loadManifest(LoadingConst.res_path);
    await resources.loadGroup(SECOND_WAVE_GROUP, onProgress);
  }

  private planRetry(): void {
    this.attempt = undefined;
    if (this.isCutOff) return;
    this.cancelWait = retryLater(++this.failures, () => this.begin());
    if (this.failures === FAILURES_BEFORE_RELOAD) this.withdrawOffer = offerReload();
  }

  private async start({ features, data }: Wave): Promise<void> {
    this.withdrawOffer?.();
    try {
      await inSlices(addSecondWave(data));
      if (GConfig.FIGHT_FIRST) await inSlices(uploadPictures());
      await inSlices(Curtain.behind(this.startFeatures(features)));
      await this.catchUp();
    } catch (error) {
      // Features that are half started cannot be started again.
      App.socket.stopRecording();
      reportError(error);
      offerReload();
      throw error;
    }
    this.listeners.dispose();
    App.socket.removeEventListener(PlayerPush.sendOver, this.resume, this);
    App.socket.stopRecording();
    Curtain.lift();
    await inSlices(this.announce());
  }

  private *announce(): Generator<void> {
    for (const turn of this.missedTurns) yield* DispatcherManager.dispatchInSteps(turn);
    yield* App.common.completeLogin();
    if (this.missedGoods.size > 0) yield* DispatcherManager.dispatchInSteps(GEvent.GOODS_UPDATE, [...this.missedGoods]);
  }

  /** Replays the pushes. If the link is lost meanwhile, the next one brings all initial data anew. */
  private async catchUp(): Promise<void> {
    await inSlices(Curtain.behind(App.socket.replayPushes()));
    if (!this.isCutOff) return;
    await new Promise<void>((resolve) => {
      this.onLinkRestored = resolve;
    });
    await this.catchUp();
  }
}
