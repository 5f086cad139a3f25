import type { Texts } from '../texts';

export const mySlugs: Texts = {
  'mySlugs.loading': 'Загружаем ваши адреса…',
  'mySlugs.empty.title': 'Вы ещё не публиковали игры',
  'mySlugs.empty': 'Опубликуйте игру, и её адрес появится здесь — он останется вашим навсегда',
  'mySlugs.unavailable':
    'Не удалось загрузить адреса. Ни один из них не потерян, попробуйте ещё раз.',
  'mySlugs.retry': 'Повторить',
  'mySlugs.unauthenticated': 'Сеанс истёк. Войдите снова, чтобы увидеть свои адреса.',
  'mySlugs.signIn': 'Войти снова',
  'mySlugs.hint': 'Занятый адрес закрепляется за вами навсегда и никому другому не достанется',
  'mySlugs.hint.slot':
    'Отключённый адрес всё ещё занимает слот. Снимите его, чтобы освободить слот; адрес останется вашим.',
  'mySlugs.stat.serving': ' в сети',
  'mySlugs.stat.frozen': ' отключено, слоты заняты',
  'mySlugs.stat.retired': ' снято, слоты свободны',
  'mySlugs.stat.total': 'всего адресов: {n}',
  'mySlugs.stat.quota': 'Занято слотов: {used} из {quota}',
  'mySlugs.stat.neverPublished': ' не публиковалось, слоты заняты',
  'mySlugs.stat.unknown': ' с неизвестным статусом',
  'mySlugs.stat.size': ' занято всего',
  'mySlugs.stat.sizePartial': ' занято всего (ещё не подсчитано: {n})',
  'mySlugs.tag.showcase': 'На витрине',
  'mySlugs.tag.template': 'Можно ремиксить',
  'mySlugs.tag.template.tipWhat':
    'Эта игра опубликована как шаблон, и её исходный код есть в библиотеке шаблонов. Другие могут сделать свою версию с витрины шаблонов.',
  'mySlugs.tag.template.tipHow':
    'Можно ли делать ремиксы, вы решаете при публикации. Чтобы запретить их, опубликуйте игру ещё раз как обычную игру.',
  'mySlugs.tag.showcase.tip':
    'Игра стоит на открытой витрине шаблонов, где её могут найти и открыть другие. Если убрать её оттуда, пропадёт только карточка, а адрес продолжит работать.',
  'mySlugs.tag.frozen': 'Отключён',
  'mySlugs.tag.retired': 'Снят',
  'mySlugs.retire': 'Снять',
  'mySlugs.confirm.title': 'Снять этот адрес игры?',
  'mySlugs.confirm.body':
    'Игра перестанет открываться по этому адресу, а посетители увидят, что автор её снял. Слот освободится, сохранения и таблицы рекордов останутся, адрес тоже останется вашим. Вернуть его можно в любой момент.',
  'mySlugs.confirm.cancel': 'Оставить',
  'mySlugs.confirm.ok': 'Снять',
  'mySlugs.confirm.working': 'Снимаем…',
  'mySlugs.retiredSection': 'Снятые адреса',
  'mySlugs.retiredNote':
    'Эти адреса не работают, но их данные сохранены. Чтобы вернуть адрес, опубликуйте на нём игру.',
  'mySlugs.retireFailed.unavailable':
    'Не удалось снять адрес. Ничего не изменилось, можно попробовать ещё раз.',
  'mySlugs.retireFailed.notOwned':
    'Этого адреса нет в вашем аккаунте, или его больше не существует. Ничего не изменилось.',
  'mySlugs.restore': 'Вернуть',
  'mySlugs.restoring': 'Возвращаем…',
  'mySlugs.restoreFailed.unavailable':
    'Не удалось вернуть адрес. Ничего не изменилось, можно попробовать ещё раз.',
  'mySlugs.restoreFailed.quotaFull':
    'Для этого адреса нет свободного слота. Сначала снимите другой.',
  'mySlugs.claimedAt': 'Занят с ',
  'mySlugs.live.serving': 'В сети',
  'mySlugs.live.neverPublished': 'Не публиковался',
  'mySlugs.live.unknown': 'Статус недоступен',
  'mySlugs.size.unknown': 'Размер недоступен',
  'mySlugs.size.capped': 'подсчитано не всё',
  'mySlugs.lastDeployed': 'Последняя публикация: ',
  'mySlugs.sort.label': 'Сортировка',
  'mySlugs.sort.lastPublish': 'По публикации',
  'mySlugs.sort.claimed': 'По дате получения',
  'mySlugs.sort.name': 'По названию',
  'mySlugs.copy': 'Копировать',
  'mySlugs.copied': 'Скопировано',
  'mySlugs.copyFailed': 'Не удалось скопировать адрес. Он уже выделен — нажмите Ctrl+C.',
  'mySlugs.copyAria': 'Копировать адрес «{slug}»',
  'mySlugs.urlAria': 'Адрес игры',
  'mySlugs.openAria': 'Открыть «{slug}» в новой вкладке',
  'mySlugs.rel.show': 'История версий',
  'mySlugs.rel.hide': 'Скрыть версии',
  'mySlugs.rel.loading': 'Загружаем версии…',
  'mySlugs.rel.unavailable':
    'Не удалось загрузить историю версий. Ни одна опубликованная версия не потеряна, попробуйте чуть позже.',
  'mySlugs.rel.retry': 'Повторить',
  'mySlugs.rel.unauthenticated': 'Сеанс истёк. Войдите снова, чтобы увидеть версии.',
  'mySlugs.rel.notOwned': 'Этот адрес не ваш, поэтому его версии вам не видны',
  'mySlugs.rel.empty': 'По этому адресу ещё ничего не публиковали',
  'mySlugs.rel.recentNote': 'Показаны только последние версии, не больше {n}',
  'mySlugs.rel.current': 'Сейчас в сети',
  'mySlugs.rel.deployedUnknown': 'Время публикации недоступно',
  'mySlugs.rel.rollback': 'Вернуть эту версию',
  'mySlugs.rel.pos.latest': 'Последняя',
  'mySlugs.rel.pos.previous': 'Предыдущая',
  'mySlugs.rel.pos.older': 'Более ранняя',
  'mySlugs.rel.copyId': 'Копировать полный ID версии',
  'mySlugs.rel.copyFallback':
    'Не удалось скопировать ID версии. Он уже выделен целиком — нажмите Ctrl+C.',
  'mySlugs.rel.confirm.title': 'Вернуть эту версию?',
  'mySlugs.rel.confirm.body':
    'Посетители сразу получат эту версию, а сохранения и таблицы рекордов не изменятся. К нынешней версии можно вернуться таким же образом в любой момент.',
  'mySlugs.rel.confirm.cancel': 'Оставить текущую',
  'mySlugs.rel.confirm.ok': 'Вернуть',
  'mySlugs.rel.confirm.working': 'Возвращаем…',
  'mySlugs.rel.done': 'Готово — эта версия теперь в сети',
  'mySlugs.rel.doneIdempotent': 'Эта версия уже была в сети, ничего не изменилось',
  'mySlugs.rel.failed.unavailable':
    'Не удалось вернуть версию. В сети осталась прежняя, можно попробовать ещё раз.',
  'mySlugs.rel.failed.busy':
    'По этому адресу сейчас идёт публикация или возврат версии. Попробуйте, когда они закончатся.',
  'mySlugs.rel.failed.gone':
    'Этой версии больше нет: старые версии удаляются автоматически. Список обновлён, выберите другую.',
  'mySlugs.rel.failed.notOwned': 'Этот адрес не ваш, поэтому вернуть его версию нельзя',
  'mySlugs.rel.failed.unauthenticated': 'Сеанс истёк. Войдите снова, прежде чем возвращать версию.',
};
