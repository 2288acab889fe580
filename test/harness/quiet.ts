import { HomeNews, HomeNewsOrder } from '#module/common/HomeNews';

/** What greets a player at home, or offers itself there, would lie over what most tests look at. */
export function keepQuiet(): void {
  const news = HomeNews.Ins;
  news.tell = (order, tell) => {
    if (order < HomeNewsOrder.SignIn) HomeNews.prototype.tell.call(news, order, tell);
  };
}

/** For tests that are about it. */
export function speakUp(): void {
  HomeNews.Ins.tell = HomeNews.prototype.tell;
}
