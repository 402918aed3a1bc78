import type { Stage } from "@/engine";
import type { AppMembers } from "../App";
import type { ProxyClass } from "../net/MessageProxyManager";
import type { PooledClass } from "../pools/ObjectPools";

/** The steps of the start-up, in order. Every feature has done a step before any begins the next. */
export type StartStep =
  | "register"
  | "config"
  | "staticData"
  | "models"
  | "layers"
  | "proxies"
  | "bars"
  | "battleActions"
  | "frames"
  | "maps"
  | "pools"
  | "start";

/** Gives a key of `FeatureDefinition` its meaning; see `installer`. */
export interface Installer {
  readonly step: StartStep;
  install(feature: FeatureDefinition): void;
}

/** What a feature brings to the game. Lower layers add keys by declaration merging, each with an `installer`. */
export interface FeatureDefinition {
  /** Fills registries. It runs first of all, when `App` is still empty. */
  register?(): void;
  /** Members of `App`. Their constructors may read tables and the members of lower layers, but not of other features. */
  models?(): Partial<AppMembers>;
  proxies?: readonly ProxyClass[];
  /** Classes that `GObj.create` takes from a pool. */
  pools?: readonly PooledClass[];
  /** Runs last, when all of `App` exists and before the first push arrives: the place to start listening. */
  start?(): void;
  /** Work of the feature's own at a given step, done before that step's installers. A generator may pause within it. */
  steps?: { [Step in StartStep]?: (stage: Stage) => void };
  installers?: readonly Installer[];
}

/** The default export of a `feature.ts`, which start-up finds by its file name. */
export function defineFeature(definition: FeatureDefinition): FeatureDefinition {
  return definition;
}

/**
 * At the given step, calls `install` with the value of `key` of each feature that has one, lower layers first:
 * `installers: [installer("maps", "maps", (maps) => ...)]`.
 */
export function installer<Key extends keyof FeatureDefinition>(
  step: StartStep,
  key: Key,
  install: (value: NonNullable<FeatureDefinition[Key]>) => void,
): Installer {
  return {
    step,
    install(feature) {
      const value = feature[key];
      if (value) install(value);
    },
  };
}
