import { type Player, type World, worldRecord, worldTimer } from "@sandbox/server/runtime";
import { type EventDays, type Stage, stageAt } from "./schedule";

interface StagedEvent {
  name: string;
  days: EventDays;
  /** Ends what the last event has left. */
  clear(world: World): void;
  /**
   * Does what the present stage calls for. It may run several times in one stage.
   * @param isDue Whether the world has come to a stage, or past it, since the last time.
   */
  advance(world: World, present: Stage, isDue: (stage: number) => boolean): void;
  /** Tells a player how the event stands. */
  send(player: Player): void;
}

/** Leads the guilds through the stages of an event, however late somebody comes to see them or far the clock jumps. */
export function stagedEvent({ name, days, clear, advance, send }: StagedEvent) {
  const progress = worldRecord(`${name}Progress`, () => ({ event: 0, stage: 0 }));
  const turn = worldTimer(`${name}Turn`, (world) => {
    takeTurn(world);
    for (const player of world.onlinePlayers()) player.beforeCommit(send);
  });

  function takeTurn(world: World): void {
    const present = stageAt(days, world.now);
    const { event, stage, endsAt } = present;
    const record = progress.of(world);
    if (record.event !== event) {
      clear(world);
      Object.assign(record, { event, stage: 0 });
    }
    advance(world, present, (due) => record.stage < due && due <= stage);
    record.stage = stage;
    turn.set(world, endsAt);
  }

  function catchUp(player: Player): void {
    takeTurn(player.world);
    send(player);
  }

  return { timer: turn, onLogin: catchUp, onClockSet: catchUp };
}
