import { atOnce, goOn, type Stage } from "@/engine";
import { App } from "../App";
import type { FeatureDefinition, StartStep } from "./defineFeature";

const CONFIG_STEPS: readonly StartStep[] = ["register", "config"];
const SETTING_STEPS: readonly StartStep[] = [
  "staticData",
  "models",
  "layers",
  "proxies",
  "bars",
  "battleActions",
  "frames",
  "maps",
  "pools",
  "start",
];

/** Takes the features through the steps of the start-up. It knows none of them; tests may start just a few. */
export class BaseManager {
  /** @param features Lower layers first, beginning with `@/core/feature`. */
  constructor(private features: readonly FeatureDefinition[]) {}

  /** Registries and the framework's own settings. */
  initGConfig(stage: Stage): void {
    atOnce(this.run(CONFIG_STEPS, this.features, stage));
  }

  /** Everything else, up to where the game waits for its first push. */
  initSetting(stage: Stage): void {
    atOnce(this.run(SETTING_STEPS, this.features, stage));
  }

  /** Takes further features through all the steps, in a game that is running, and pauses after each feature. */
  *startMore(features: readonly FeatureDefinition[], stage: Stage): Generator<void> {
    this.features = [...this.features, ...features];
    yield* this.run([...CONFIG_STEPS, ...SETTING_STEPS], features, stage);
  }

  private *run(steps: readonly StartStep[], features: readonly FeatureDefinition[], stage: Stage): Generator<void> {
    for (const step of steps) {
      const installers = this.features.flatMap((feature) => feature.installers ?? []).filter((it) => it.step === step);
      for (const feature of features) {
        if (step === "register") feature.register?.();
        if (step === "models") bindModels(feature);
        if (step === "start") feature.start?.();
        yield* goOn(feature.steps?.[step]?.(stage));
        yield;
      }
      for (const feature of features) {
        for (const installer of installers) {
          installer.install(feature);
          yield;
        }
      }
    }
  }
}

function bindModels(feature: FeatureDefinition): void {
  const models = feature.models?.() ?? {};
  const taken = Object.keys(models).find((name) => name in App);
  if (taken) throw new Error(`Two features provide App.${taken}`);
  Object.assign(App, models);
}
