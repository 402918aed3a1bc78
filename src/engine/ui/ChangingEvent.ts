/** Announces the selection that the player is about to make; `preventDefault()` refuses it. */
export class ChangingEvent {
  private prevented = false;

  constructor(readonly index: number) {}

  get defaultPrevented(): boolean {
    return this.prevented;
  }

  preventDefault(): void {
    this.prevented = true;
  }
}
