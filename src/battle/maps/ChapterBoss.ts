import { App } from "@/core/App";
import { GuideId } from "@/core/guide/GuideId";
import { mainBossSlot } from "./fightSlots";

const GUIDED_BOSS = { mapId: 10005, gid: GuideId.HenShin };

/** The boss that is called onto the chapter map: its way there, and what it says before the fight and as it falls. */
export class ChapterBoss {
  /** Its map, until the server is asked for it. */
  private mid: number | undefined;
  /** The story that comes before the first blow. */
  private storyKey: string | undefined;
  /** The node whose death waits for the end of its story. */
  private dieId: number | undefined;

  constructor(private readonly playStory: (key: string, done: () => void) => void) {}

  get isAskedFor(): boolean {
    return this.mid === undefined;
  }

  get hasFirstWords(): boolean {
    return this.storyKey !== undefined;
  }

  get isDying(): boolean {
    return this.dieId !== undefined;
  }

  enter(mapId: number, isAwaited: () => boolean, turnBack: () => void): void {
    this.mid = mapId;
    mainBossSlot.get()?.playEntrance(() => {
      if (this.mid === undefined || isAwaited()) this.sendEnterMainBoss();
      else turnBack();
    });
    if (mapId === GUIDED_BOSS.mapId) App.guide.do({ gid: GUIDED_BOSS.gid });
  }

  arrive(id: number): void {
    this.storyKey = `boss_${id}`;
  }

  sayFirstWords(done: () => void): void {
    const key = this.storyKey;
    this.storyKey = undefined;
    if (key) this.playStory(key, done);
  }

  sayLastWords(id: number, done: () => void): void {
    this.dieId = id;
    this.playStory(`boss_die_${id}`, () => {
      this.dieId = undefined;
      done();
    });
  }

  /** A player who has left during the entrance no longer wants the boss. */
  dispose(): void {
    this.mid = undefined;
  }

  private sendEnterMainBoss(): void {
    if (this.mid !== undefined) mainBossSlot.get()?.enter(this.mid);
    this.mid = undefined;
  }
}
