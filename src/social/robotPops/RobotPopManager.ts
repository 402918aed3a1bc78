import { singleton } from "@/core/utils/singleton";
import { random, resources } from "@/engine";

const RESOURCE = "robot_pop_json";

interface PopData {
  /** By the kind of mirror fight. */
  robot?: Record<number, { txts?: string[] }>;
}

/** What the opponents of mirror fights say (`App.robotpop`). No place in the lists is used twice in a fight. */
export class RobotPopManager {
  private _popData: PopData | undefined;
  private readonly _indexs = new Set<number>();

  static get instance(): RobotPopManager {
    return singleton(RobotPopManager);
  }

  /** Without their lines the robots keep quiet. */
  async load(): Promise<void> {
    this._popData = await resources.loadJson<PopData>(RESOURCE).catch(() => undefined);
  }

  getOnePop(type: number): string | undefined {
    const lines = this._popData?.robot?.[type]?.txts ?? [];
    const free = [...lines.keys()].filter((index) => !this._indexs.has(index));
    const index = random.pick(free);
    if (index === undefined) return undefined;
    this._indexs.add(index);
    return lines[index];
  }

  /** A new opponent may say everything again. */
  clear(): void {
    this._indexs.clear();
  }
}
