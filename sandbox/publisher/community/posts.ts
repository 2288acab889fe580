/*
 * Invents the posts that robots seem to write, without storing them. Each day's posts are computed
 * from the day number, so later requests can find the same ids that a member's likes and comments
 * refer to.
 */
import { dayOf } from '#define/days';
import { initialStateOf, robotIds, seededRandom } from '#sandbox/core/robots';

export interface Post {
  readonly id: string;
  readonly author: string;
  readonly text: string;
  readonly likes: number;
  /** Comments by other users. The player's own comments are stored in `members`. */
  readonly comments: readonly { readonly author: string; readonly text: string }[];
}

const POST_TEXTS = [
  '今天终于打过首领了！秘诀：先喂饱，再出发。',
  '求问：柯基和二哈谁更适合站前排？',
  '晒一晒我的新英雄，等了三十次招募！',
  '竞技场被同一个人打了五次，我们是不是该加个好友？',
  '每天一上线就去开锅，谁懂这种快乐？',
  '公会还差两个人，不催战，只分骨头。',
  '刚刚把装备全部强化了一遍，现在穷得只剩下狗粮。',
  '有人和我一样，只是为了看狗狗摇尾巴才上线吗？',
  '小技巧：关卡卡住的时候，先去升级技能。',
  '终于凑齐了一整队橙色英雄，合影留念！',
  '昨晚的月亮好圆，我家萨摩对着它叫了一夜。',
  '我的队伍名字叫“开饭了”，请多关照。',
];
const COMMENT_TEXTS = ['恭喜恭喜！', '同款快乐！', '学到了，汪！', '带带我！', '哈哈哈哈', '我也想要！'];
const POSTS_PER_DAY = 4;

function postsOf(day: number): Post[] {
  // Seeded with the day. The draws depend on their order, so reordering the fields below would
  // change existing posts.
  const random = seededRandom(0, day, 'community');
  const randomAuthor = () => initialStateOf(robotIds[random.nextInt(robotIds.length)]).name;
  // Texts rotate through the list: day 9 uses indexes 0 to 3 and day 10 uses 4 to 7, so two
  // neighbouring days share none.
  return Array.from({ length: POSTS_PER_DAY }, (_, i) => ({
    id: `${day}-${i}`,
    author: randomAuthor(),
    text: POST_TEXTS[(day * POSTS_PER_DAY + i) % POST_TEXTS.length],
    likes: 1 + random.nextInt(98),
    comments: Array.from({ length: random.nextInt(3) }, () => ({
      author: randomAuthor(),
      text: COMMENT_TEXTS[random.nextInt(COMMENT_TEXTS.length)],
    })),
  }));
}

/** Posts that robots have written today and yesterday. */
export const robotPosts = (now: number): Post[] => [...postsOf(dayOf(now)), ...postsOf(dayOf(now) - 1)];
