import { singleton } from "../utils/singleton";

interface Model {
  initData(): void;
}

/** Keeps one model per class, for models that are made on first use instead of being members of `App`. */
export class ModelManager {
  private readonly initialised = new WeakSet<Model>();

  static get instance(): ModelManager {
    return singleton(ModelManager);
  }

  get<T extends Model>(type: new () => T): T {
    const model = singleton(type);
    if (!this.initialised.has(model)) {
      this.initialised.add(model);
      model.initData();
    }
    return model;
  }
}
