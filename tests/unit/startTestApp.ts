import { onTestFinished, vi } from "vitest";
import { App } from "@/core/App";
import commonFeature from "@/core/common/feature";
import configFeature from "@/core/config/feature";
import { DispatcherManager, type EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import coreFeature from "@/core/feature";
import { BaseManager } from "@/core/features/BaseManager";
import { defineFeature, type FeatureDefinition } from "@/core/features/defineFeature";
import goodsFeature from "@/core/goods/feature";
import { JsonWebSocketTransport } from "@/core/net/JsonWebSocketTransport";
import type { PushId } from "@/core/net/messages";
import type { Link, TransportEvents } from "@/core/net/Transport";
import { LinkPush, type RequestFrame } from "@/core/net/wire";
import playerFeature from "@/core/player/feature";
import { Alert } from "@/core/ui/Alert";
import { atOnce, Stage } from "@/engine";
import { loadGameData } from "./loadGameData";

/** The client's models and proxies without a browser or a server. The test plays the server. */
class TestApp extends JsonWebSocketTransport {
  readonly requests: RequestFrame[] = [];
  /** Every tip and alert text that the player was shown. */
  readonly shown: string[] = [];
  private link: TransportEvents | undefined;

  override open(events: TransportEvents): Link {
    this.link = events;
    return { send: (data) => this.requests.push(JSON.parse(String(data))), close() {} };
  }

  /** Delivers a push, and forgets what was sent and shown before it. */
  push<Payload>(id: PushId<Payload>, payload: NoInfer<Payload>): void {
    this.requests.length = 0;
    this.shown.length = 0;
    this.link?.received(JSON.stringify([id, payload]));
  }

  /** A list that gains `[name, ...args]` whenever one of these events is announced, until the test ends. */
  record(...names: EventName[]): unknown[][] {
    const announced: unknown[][] = [];
    for (const name of names) {
      const listener = (...args: unknown[]) => void announced.push([name, ...args]);
      DispatcherManager.addListener(name, listener);
      onTestFinished(() => DispatcherManager.removeListener(name, listener));
    }
    return announced;
  }
}

/** Starts the data features and the given ones. `App` exists once, so call it once in a test file. */
export async function startTestApp(...features: FeatureDefinition[]): Promise<TestApp> {
  loadGameData();
  const app = new TestApp("localhost", 0);
  const show = (text: string) => void app.shown.push(text);
  vi.spyOn(Alert, "show").mockImplementation(show);
  const tips = defineFeature({ models: () => ({ msgtip: { show } }) });

  const manager = new BaseManager([
    coreFeature,
    configFeature,
    playerFeature,
    commonFeature,
    goodsFeature,
    tips,
    ...features,
  ]);
  const stage = new Stage();
  manager.initGConfig(stage);
  manager.initSetting(stage);
  DispatcherManager.addListener(GEvent.ENTER_WORLD, () => atOnce(App.common.completeLogin()));
  App.socket.connect(app, { uid: 1, loginKey: "" });
  app.push(LinkPush.welcome, "session");
  return app;
}
