import { HomeNews, HomeNewsOrder } from '#module/common/HomeNews';

/** Turns off greetings and offers on the home screen, which would cover what most tests look at. */
export function keepQuiet(): void {
  const news = HomeNews.Ins;
  news.tell = (order, tell) => {
    if (order < HomeNewsOrder.SignIn) HomeNews.prototype.tell.call(news, order, tell);
  };
}

/** Turns greetings and offers on the home screen on again, for tests about them. */
export function speakUp(): void {
  HomeNews.Ins.tell = HomeNews.prototype.tell;
}
