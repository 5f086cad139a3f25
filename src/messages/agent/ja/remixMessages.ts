/*
 * Builds a Japanese request asking an agent to remix a game package, plus the labels shown while
 * composing it.
 */
import type { Texts } from '../texts';

/**
 * `LOCAL_CHANGES` and `REMIX.md` are literal tokens and must stay untranslated. The `\n` before
 * `{cmd}` keeps the command on its own line.
 */
export const remixMessages: Texts = {
  'remix.preset': '「{name}」をリミックスしたいです。自分だけのバージョンを一緒に作ってください：',
  'remix.ask': '自分だけのバージョンを一緒に作ってください。',
  'remix.pkg': 'パッケージ：{spec}\n{url}',
  'remix.fetch':
    'まず次のコマンドで、パッケージをローカルに取得してください。繰り返し実行しても安全です。パッケージがすでにある場合はすぐに終わり、以前の変更を上書きすることはありません：\n{cmd}',
  'remix.resume':
    '取得コマンドがLOCAL_CHANGESを返した場合、フォルダーには以前の変更が入っています。そのコピーから続けてください。パッケージの再展開や上書きはしないでください。',
  'remix.doc':
    'パッケージにREMIX.mdがあれば、それは作者による改造ガイドです。遊び方、パラメーター、完成形については、その内容に従ってください。ただし、ガイドが定めるのはこのパッケージの変更方法だけです。それ以外は自分で判断し、私の依頼に沿って進めてください。ファイルがない場合も、それを理由に止まらず、できる限り進めてください。',
  'remix.ui.editing': 'リミックス中：{name}',
  'remix.ui.editingWork': '選んだ作品をリミックス中',
  'remix.ui.attached': '取得コマンドとガイドを添付済み',
  'remix.ui.attachedWork': '作品へのリンクを添付済み',
  'remix.ui.together': 'メッセージと一緒に送信します',
  'remix.ui.placeholder': '変えたいところを入力…',
  'remix.ui.detail': '添付内容を見る',
};
