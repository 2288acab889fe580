/*
 * Renders the community as HTML from a member's stored data, without changing that data.
 * `communityPage` builds the whole page for a GET request, while `renderTabs` builds only the part
 * that changes, which is also sent in answer to each POST. A pressed button sends its `act`
 * together with the form's `to` and `text`; `performAction` applies them, and the page script then
 * swaps in the newly rendered tabs. The script also uses `to` to match unfinished texts with their
 * forms after the swap.
 */
import { PUBLIC_ACCOUNT, VIDEO_ACCOUNT } from '#define/HostAccounts';
import { FOLLOWER_GIFT_CODE } from '#rules/activities/redeem';
import type { QueryParams } from '../Publisher';
import { publisherPage } from '../publisherPage';
import { STYLE, TABS, type Tab } from './communityStyle';
import { clockOf, type Member } from './member';
import { type Post, robotPosts } from './posts';

/** Message for which the game's public account sends a gift code. */
const GIFT_REQUEST = '关注有礼';
/** Maximum number of the player's own posts that are shown. */
const MAX_OWN_POSTS = 3;

/** Escapes the text of a player for HTML. */
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** Button that sends an action; see `performAction` in `member.ts`. */
const renderButton = (act: string, caption: string, attributes = 'class="yes"') =>
  `<button name="act" value="${act}" ${attributes}>${caption}</button>`;
/**
 * `to` is escaped here, but `fields` is inserted as HTML, so callers must pass finished markup.
 */
const renderForm = (to: string, fields: string) =>
  `<form><input type="hidden" name="to" value="${escapeHtml(to)}">${fields}</form>`;
/**
 * `required` stops an empty text in the browser, but not one of spaces, which `performAction`
 * trims. The length limit equals `MAX_TEXT_LENGTH` in `member.ts`, where texts are cut again.
 */
const renderTextField = (hint: string) =>
  `<input name="text" placeholder="${hint}" maxlength="200" autocomplete="off" required>`;

/** HTML of the game's picture. Invitations use the same picture. */
const PICTURE = '<img src="share.jpg" alt="">';

/** Name and icon of an author, with a button to follow them. */
function renderAuthorHeader({ follows }: Member, name: string, isOwn = false): string {
  // Spreading splits the name by code points, so a character outside the basic plane stays whole.
  // The name must not be empty.
  const character = [...name].at(-1)!;
  const follow = follows.includes(name)
    ? renderButton('', '已关注', 'disabled')
    : renderButton('follow', '关注', 'class="no"');
  // The code point serves as the hue in degrees, which CSS wraps at 360. For example, 可 is 21487,
  // which gives 247, so an author keeps the same colour everywhere.
  return `<header><i style="--hue: ${character.codePointAt(0)}">${character}</i>${name}${isOwn ? '' : renderForm(name, follow)}</header>`;
}

function renderPostCard(member: Member, { id, author, text, likes, comments }: Post, query: QueryParams): string {
  const isLiked = member.likes.includes(id);
  // True only in the answer to the like itself, so the heart's animation doesn't play again when
  // the tabs are rendered later.
  const isJustLiked = query.act === 'like' && query.to === id;
  const ownEntries = member.comments.filter(({ post }) => post === id).map((comment) => ({ ...comment, author: '我' }));
  const commentLines = [...comments, ...ownEntries].map(
    (each) => `<small>${each.author}：${escapeHtml(each.text)}</small>`,
  );
  // The post's own number never includes the player, so their like is added here. `formnovalidate`
  // is needed because the button shares a form with the required comment field. A liked post stays
  // liked, as there is no action to undo it.
  const likeButton = renderButton(
    'like',
    `♥ ${likes + Number(isLiked)}`,
    `class="like${isJustLiked ? ' fresh' : ''}" formnovalidate ${isLiked ? 'disabled' : ''}`,
  );
  // The comment button comes before the like button, because pressing Enter in the text field
  // triggers the form's first submit button.
  return `<article>${renderAuthorHeader(member, author, author === '我')}<p>${escapeHtml(text)}</p>${commentLines.join('')}
    ${renderForm(id, renderTextField('说点什么…') + renderButton('comment', '评论') + likeButton)}</article>`;
}

function renderClubTab(member: Member, now: number, query: QueryParams): string {
  // The id is the index in the full list, taken before the list is cut. Posts are only appended,
  // so the player's likes and comments stay with the right post. With five posts, the tab shows
  // `own-4`, `own-3` and `own-2`.
  const ownEntries = member.posts.map((text, i) => ({ id: `own-${i}`, author: '我', text, likes: 0, comments: [] }));
  const posts = [...ownEntries.slice(-MAX_OWN_POSTS).reverse(), ...robotPosts(now)];
  // `performAction` ignores `to` for a new post. Here it only identifies the draft, so that the
  // field is emptied after sending.
  return `<article>${renderForm('post', renderTextField('分享你的冒险…') + renderButton('post', '发布'))}</article>
    ${posts.map((post) => renderPostCard(member, post, query)).join('')}`;
}

/**
 * `text` is inserted as HTML, so it must not contain unescaped input from a player.
 */
const renderAccountCard = (member: Member, name: string, text: string) =>
  `<article>${renderAuthorHeader(member, name)}${PICTURE}${text}</article>`;

function renderPublicAccountTab(member: Member): string {
  const hint = `发送“${GIFT_REQUEST}”，领取专属礼包码。`;
  if (!member.follows.includes(PUBLIC_ACCOUNT)) return renderAccountCard(member, PUBLIC_ACCOUNT, `关注后，${hint}`);
  const { letter: lastMessage } = member;
  const code = `礼包码：<b>${FOLLOWER_GIFT_CODE}</b><br>点击头像，在“礼包码”中输入。`;
  // An empty message makes this an empty string, so no conversation appears. The comparison uses
  // the unescaped message and needs an exact match.
  const conversation =
    lastMessage &&
    `<article class="mine">${escapeHtml(lastMessage)}</article><article>${lastMessage === GIFT_REQUEST ? code : hint}</article>`;
  return (
    renderAccountCard(member, PUBLIC_ACCOUNT, `感谢关注！${hint}`) +
    conversation +
    renderForm('letter', renderTextField(GIFT_REQUEST) + renderButton('letter', '发送'))
  );
}

function renderLiveTab(member: Member): string {
  const clock = clockOf(member);
  // A stream that has just started has the clock `00:00`, which still counts as true. The script
  // asks for updates every second only while a `time` element exists, so that element must appear
  // only during a stream.
  const [text, control] = clock
    ? [`直播中<time>${clock}</time>可以关闭本页，边玩边播。`, renderButton('stop', '结束直播', 'class="no"')]
    : ['让大家看看你的队伍！', renderButton('start', '开始直播')];
  return `<article>${PICTURE}${text}${renderForm('', control)}</article>`;
}

/** Returns the HTML of all tabs. The rest of the page never changes. */
export function renderTabs(member: Member, now: number, query: QueryParams): string {
  const texts: Record<Tab, string> = {
    club: renderClubTab(member, now, query),
    public: renderPublicAccountTab(member),
    video: renderAccountCard(member, VIDEO_ACCOUNT, '每周五更新英雄攻略，直播开始时通知你。'),
    live: renderLiveTab(member),
  };
  return Object.entries(texts)
    .map(([tab, text]) => `<section class="${tab}">${text}</section>`)
    .join('');
}

/**
 * Script of the page. Sends the player's actions and shows the new content. Unfinished texts in other input fields are
 * kept.
 */
const SCRIPT = `
  const content = document.querySelector('main > div');
  const show = (html, sent) => {
    const drafts = new Map([...document.forms].map(({ to, text }) => [to.value, text?.value]));
    drafts.delete(sent);
    content.innerHTML = html;
    for (const { to, text } of document.forms) if (text) text.value = drafts.get(to.value) ?? '';
  };
  const send = async (fields = []) =>
    (await fetch(location.search + '&' + new URLSearchParams([...fields]), { method: 'POST' })).json();
  onsubmit = async (event) => {
    event.preventDefault();
    const { target, submitter } = event;
    const fields = new FormData(target, submitter);
    submitter.disabled = true;
    try {
      show((await send(fields)).html, fields.get('act') !== 'like' && fields.get('to'));
      tell('changed');
    } catch {
      submitter.disabled = false;
      submitter.textContent = '再试一次';
    }
  };
  setInterval(async () => {
    const time = document.querySelector('time');
    if (!time) return;
    const { clock, html } = await send();
    if (clock) time.textContent = clock;
    else show(html);
  }, 1000);`;

export function communityPage(member: Member, now: number, query: QueryParams): string {
  const tabs = Object.entries(TABS);
  // The value is only compared, never written into the page. With an unknown tab no input is
  // checked, and no section is visible.
  const { tab: selectedTab = 'club' } = query;
  const inputs = tabs.map(
    ([tab]) => `<input type="radio" name="tab" id="${tab}" ${tab === selectedTab ? 'checked' : ''}>`,
  );
  const labels = tabs.map(([tab, caption]) => `<label for="${tab}">${caption}</label>`);
  // The inputs must come before the `div` and `nav` as their siblings, because the tab styles
  // select with `~`. Being outside the `div`, they also keep the selected tab when the script
  // replaces its content.
  const body = `${inputs.join('')}<div>${renderTabs(member, now, query)}</div><nav>${labels.join('')}</nav>`;
  return publisherPage({ title: '社 区', style: STYLE, body, script: SCRIPT });
}
