/** What the server has told of another player. */
export class OtherPlayerVo {
  uid = 0;
}
