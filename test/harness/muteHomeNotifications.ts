import { HomeNotificationPriority, HomeNotifications } from '#module/common/HomeNotifications';

/** Turns off greetings and offers on the home screen, which would cover what most tests look at. */
export function muteHomeNotifications(): void {
  const notifications = HomeNotifications.Ins;
  notifications.enqueue = (priority, showNotification) => {
    if (priority < HomeNotificationPriority.SignIn)
      HomeNotifications.prototype.enqueue.call(notifications, priority, showNotification);
  };
}

/** Turns greetings and offers on the home screen on again, for tests about them. */
export function unmuteHomeNotifications(): void {
  HomeNotifications.Ins.enqueue = HomeNotifications.prototype.enqueue;
}
