/*
 * Simplified Chinese texts for remixing an existing work: the instructions sent along with the
 * user's message, and the labels around them.
 */
import type { Texts } from '../texts';

/**
 * LOCAL_CHANGES and REMIX.md must stay untranslated, because they name a command's output and a
 * real file.
 */
export const remixMessages: Texts = {
  'remix.preset': '我想改造《{name}》，帮我做一个自己的版本：',
  'remix.ask': '帮我做一个自己的版本。',
  'remix.pkg': '代码包：{spec}\n{url}',
  'remix.fetch':
    '先用下面的命令把代码包取到本地。这条命令可以放心重复执行：代码包已在本地时会立即返回，不会覆盖之前的改动：\n{cmd}',
  'remix.resume':
    '如果取包命令返回 LOCAL_CHANGES，说明文件夹里已有之前的改动。接着那份副本继续，不要重新解包，也不要覆盖。',
  'remix.doc':
    '如果包里有 REMIX.md，那是代码包作者写的改造指南。玩法、参数和成品形式都照它来。它只管怎么改这个包，其他事由你自己判断，并按我的要求做。没有这个文件就尽力做，不要因为缺它而停下。',
  'remix.ui.editing': '正在改造：{name}',
  'remix.ui.editingWork': '正在改造你选的作品',
  'remix.ui.attached': '已附上取包命令和指南',
  'remix.ui.attachedWork': '已附上作品链接',
  'remix.ui.together': '会和你的消息一起发送',
  'remix.ui.placeholder': '说说你想改什么…',
  'remix.ui.detail': '查看附带内容',
};
