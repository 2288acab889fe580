/** Pages of the task window. */
export enum TaskViewType {
  Daily,
  Weekly,
  Achievement,
}
