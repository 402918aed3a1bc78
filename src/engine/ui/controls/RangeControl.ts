import { clamp } from "../../math";
import { Component } from "../Component";

/** A control that shows a value between two limits. */
export abstract class RangeControl<P extends object> extends Component<P> {
  #minimum = 0;
  #maximum = 100;
  #requested = 0;

  get minimum(): number {
    return this.#minimum;
  }

  set minimum(minimum: number) {
    this.#minimum = minimum;
    this.rangeChanged();
  }

  get maximum(): number {
    return this.#maximum;
  }

  set maximum(maximum: number) {
    this.#maximum = maximum;
    this.rangeChanged();
  }

  /** Always within the limits. What was set is remembered, so value and limits may be set in any order. */
  get value(): number {
    return clamp(this.#requested, this.#minimum, this.#maximum);
  }

  set value(value: number) {
    this.#requested = Number.isNaN(value) ? this.#minimum : value;
    this.rangeChanged();
  }

  /** The value as a share of the range, from 0 to 1. */
  get ratio(): number {
    const range = this.#maximum - this.#minimum;
    return range > 0 ? (this.value - this.#minimum) / range : 0;
  }

  protected abstract rangeChanged(): void;

  protected override afterCreation(): void {
    this.rangeChanged();
  }

  protected override skinChanged(): void {
    this.rangeChanged();
  }
}
