/*
 * Times 1,000 dispatches of one event to 100 listeners, and then measures the heap that 100,000
 * more leave behind.
 */
import { Listener } from '#extension/event/Listener';
import { limitRow, medianTimes } from './measure';
import { heapGrowthOf } from './memory';

export default function measureEvents() {
  const source = new Listener<{ update: [value: number] }>();
  // Shows whether the listeners ran: if the sum is still 0, the row reports 0 listeners.
  let received = 0;
  for (let i = 0; i < 100; i++) {
    source.addListener('update', (_, [value]) => {
      received += value;
    });
  }
  const dispatch = (times: number) => {
    for (let i = 0; i < times; i++) source.dispatchEvent('update', 1);
  };

  const { time } = medianTimes({ time: () => dispatch(1000) });
  const memoryGrowth = heapGrowthOf(() => dispatch(100_000));
  return [
    limitRow(`1,000 dispatches to ${received > 0 ? 100 : 0} listeners`, time, 5),
    limitRow('Memory kept after 100,000 dispatches', memoryGrowth, 100, 'KB'),
  ];
}
