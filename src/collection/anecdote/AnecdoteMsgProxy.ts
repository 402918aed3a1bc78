/*
 * Connects the anecdote cards and the relics to the server. Two pushes are mirrored into the
 * records of their managers under one shared event, while the static methods send requests and
 * change no record themselves.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { AnecdotePush, AnecdoteRequest } from "./protocol";

export class AnecdoteMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // `AnecdoteManager` hands this same object to `SuitState`, whose getters read stars and steps
    // from it.
    this.mirror(AnecdotePush.cards, App.anecdote.shanHaiStarInfo, GEvent.ANECDOTE_INFO);
    this.mirror(AnecdotePush.relics, App.timeHoly.timeHolyInfo, GEvent.ANECDOTE_INFO);
  }

  /** Activates a card, or feeds it once. */
  static upStar(card: number): void {
    App.socket.sendArgs(AnecdoteRequest.upStar, null, card);
  }

  static requestAutoUp(suit: number): void {
    App.socket.sendArgs(AnecdoteRequest.autoUp, 0, suit);
  }

  static timeHolyUpStar(card: number): void {
    App.socket.sendArgs(AnecdoteRequest.relicUpStar, null, card);
  }

  static requestTimeHolyAutoUp(suit: number): void {
    App.socket.sendArgs(AnecdoteRequest.relicAutoUp, 0, suit);
  }
}
