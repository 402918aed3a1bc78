/** The server puts a buff on a unit of the map. */
export interface BuffSync {
  /** The unit's id. */
  id: number;
  buff: number;
  /** The caster's id; the unit itself when missing. */
  caster?: number;
  /** The milliseconds that it lasts, in place of its row's; 0 takes it off. */
  time?: number;
  /** The roll, from 0 to 1,000, that decides its critical ticks. */
  ran?: number;
}
