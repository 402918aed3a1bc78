/*
 * Loads a skeleton, a texture and a texture atlas in parallel and joins them into one model from
 * which armatures are built. Each arriving file passes through `receive`, which waits until all
 * three are there, then parses them and reports to either `complete` or `fail`. Disposal may come
 * in the middle of this, so files that arrive afterwards are released instead of stored.
 */
import { GConfig } from "@/core/GConfig";
import { vyr } from "@/core/log/vyr";
import { LoaderConst } from "@/core/resources/loader/LoaderConst";
import { LoaderManager } from "@/core/resources/loader/LoaderManager";
import type { LoaderVO } from "@/core/resources/loader/LoaderVO";
import {
  Armature,
  type ArmatureData,
  type ResourceTypes,
  type SheetData,
  type SkeletonData,
  SpriteSheet,
  type Texture,
} from "@/engine";

interface Files {
  skeleton?: LoaderVO;
  image?: LoaderVO<Texture>;
  atlas?: LoaderVO;
}

/** One skeletal model: its three files load side by side, and every display of it is built from them. */
export class BonesCacheItem {
  private name?: string;
  private complete?: (name: string) => void;
  private fail?: () => void;
  private files: Files = {};
  private model?: { armature: ArmatureData; sheet: SpriteSheet };
  private isDisposed = false;

  /** True only for a model that can be shown. */
  get loaded(): boolean {
    return this.model !== undefined;
  }

  /** Loads the model in the folder `name`. A second call only repeats the first one's completion. */
  load(name: string, complete: (name: string) => void, thisObject?: unknown, fail?: () => void): void {
    // A set name means that loading has begun, so the files are requested once. The callbacks of a
    // second call are dropped; the first `complete` runs again only if the model is ready.
    if (this.name !== undefined) {
      if (this.loaded) this.complete?.(this.name);
      return;
    }
    this.name = name;
    this.complete = complete.bind(thisObject);
    this.fail = fail?.bind(thisObject);
    this.request(GConfig.BONES_DATA_FILE, "json", (skeleton) => ({ skeleton }));
    this.request(GConfig.BONES_TEXTURE_FILE, "image", (image) => ({ image }));
    this.request(GConfig.BONES_TEXTURE_DATA_FILE, "json", (atlas) => ({ atlas }));
  }

  /**
   * Gives a new armature on each call, over the shared data and sheet, or undefined while there is
   * no model.
   */
  getBonesDisplay(): Armature | undefined {
    return this.model && new Armature(this.model.armature, this.model.sheet);
  }

  dispose(): void {
    // Requests under way are not cancelled; this flag makes `onLoaded` dispose their results.
    this.isDisposed = true;
    for (const file of Object.values(this.files)) file.dispose();
    this.files = {};
    this.model = this.complete = this.fail = undefined;
  }

  private request<Type extends "json" | "image">(
    file: string,
    type: Type,
    place: (result: LoaderVO<ResourceTypes[Type]>) => Files,
  ): void {
    const onLoaded = (result: LoaderVO<ResourceTypes[Type]>) => {
      if (this.isDisposed) result.dispose();
      else this.receive(place(result));
    };
    LoaderManager.instance.load(`${this.name}/${file}`, onLoaded, this, LoaderConst.PRIORITY_DEFAULT, undefined, type);
  }

  private receive(file: Files): void {
    // `Object.assign` returns `this.files` itself, so this sees every file that has arrived so
    // far, in whatever order. With image and atlas there but no skeleton, the next line returns,
    // and the skeleton's arrival finishes the job.
    const { skeleton, image, atlas } = Object.assign(this.files, file);
    if (!skeleton || !image || !atlas || this.name === undefined) return;
    try {
      // Only parsing is inside the `try`, so an error thrown by `complete` is not mistaken for a
      // broken model.
      this.model = parse(skeleton.data, image.data, atlas.data);
    } catch (error) {
      vyr.warn(`The skeletal model ${this.name} cannot be shown:`, error);
      this.fail?.();
      return;
    }
    this.complete?.(this.name);
  }
}

function parse(skeleton: unknown, image: Texture | undefined, atlas: unknown) {
  if (!isSkeleton(skeleton) || !image || !isSheet(atlas)) throw new Error("A file is missing or of the wrong kind");
  const armature = skeleton.armatures[GConfig.BONES_AVATAR];
  if (!armature) throw new Error(`There is no armature "${GConfig.BONES_AVATAR}"`);
  const sheet = new SpriteSheet(image, atlas);
  // Building it once shows now whether its bones and slots fit together.
  new Armature(armature, sheet).dispose();
  return { armature, sheet };
}

function isSkeleton(data: unknown): data is SkeletonData {
  // The `instanceof` test has to come first, because `in` throws on null and on primitives.
  return data instanceof Object && "armatures" in data;
}

function isSheet(data: unknown): data is SheetData {
  return data instanceof Object && "frames" in data;
}
