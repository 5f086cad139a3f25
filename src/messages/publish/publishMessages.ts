/**
 * Words the request to publish a mini game, with optional-looking title and tagline sentences kept
 * apart from the main one, in thirteen locales. The English map sets the shape: through `satisfies
 * Record<string, typeof en>`, a key added here is a type error in every other locale until it is
 * translated there. The compiler sees plain strings only, so `{title}` and `{tagline}` must be
 * kept by hand. With "Star Hop" for `{title}`, the English piece reads `Use "Star Hop" as the
 * release title. `, and its last blank parts it from what follows; the Chinese and Japanese pieces
 * end in a full stop without one.
 */
export const en = {
  'publishResume.instruction':
    'Please publish this mini game officially and send me the playable link.',
  'publishResume.titleSeg': 'Use "{title}" as the release title. ',
  'publishResume.taglineSeg':
    'Use "{tagline}" as the one-line intro (include it in the release info). ',
};

/** The pieces of one instruction to the agent; their closing blanks belong to them. */
export const PUBLISH_MESSAGES = {
  en,
  zh: {
    'publishResume.instruction': '请正式发布这个小游戏，并把可以直接玩的链接发给我。',
    'publishResume.titleSeg': '发布标题使用「{title}」。',
    'publishResume.taglineSeg': '一句话简介使用「{tagline}」（请写入发布信息）。',
  },
  'zh-Hant': {
    'publishResume.instruction': '請正式發布這個小遊戲，並把可以直接玩的連結傳給我。',
    'publishResume.titleSeg': '發布標題請用「{title}」。',
    'publishResume.taglineSeg': '一句話簡介請用「{tagline}」（請寫入發布資訊）。',
  },
  ja: {
    'publishResume.instruction':
      'このミニゲームを正式に公開し、プレイできるリンクを送ってください。',
    'publishResume.titleSeg': '公開タイトルは「{title}」にしてください。',
    'publishResume.taglineSeg':
      '一行紹介は「{tagline}」にしてください（公開情報に含めてください）。',
  },
  ko: {
    'publishResume.instruction':
      '이 미니 게임을 정식으로 출시하고 플레이할 수 있는 링크를 보내 주세요.',
    'publishResume.titleSeg': '출시 제목은 "{title}"(으)로 해 주세요. ',
    'publishResume.taglineSeg': '한 줄 소개는 "{tagline}"(으)로 하고 출시 정보에 넣어 주세요. ',
  },
  es: {
    'publishResume.instruction':
      'Publica este minijuego de forma oficial y envíame el enlace para jugar.',
    'publishResume.titleSeg': 'Usa "{title}" como título de la publicación. ',
    'publishResume.taglineSeg':
      'Usa "{tagline}" como presentación de una línea (inclúyela en la información de la publicación). ',
  },
  'pt-BR': {
    'publishResume.instruction':
      'Publique este minijogo oficialmente e me envie o link para jogar.',
    'publishResume.titleSeg': 'Use "{title}" como título da publicação. ',
    'publishResume.taglineSeg':
      'Use "{tagline}" como apresentação de uma linha (inclua nas informações da publicação). ',
  },
  fr: {
    'publishResume.instruction':
      'Publie officiellement ce mini-jeu et envoie-moi le lien pour y jouer.',
    'publishResume.titleSeg': 'Utilise « {title} » comme titre de publication. ',
    'publishResume.taglineSeg':
      'Utilise « {tagline} » comme présentation en une ligne (à inclure dans les informations de publication). ',
  },
  de: {
    'publishResume.instruction':
      'Bitte veröffentliche dieses Minispiel offiziell und schick mir den Link zum Spielen.',
    'publishResume.titleSeg': 'Verwende „{title}“ als Titel der Veröffentlichung. ',
    'publishResume.taglineSeg':
      'Verwende „{tagline}“ als einzeilige Beschreibung (nimm sie in die Angaben zur Veröffentlichung auf). ',
  },
  ru: {
    'publishResume.instruction':
      'Опубликуй, пожалуйста, эту мини-игру официально и пришли мне ссылку, по которой можно играть.',
    'publishResume.titleSeg': 'Название для публикации: «{title}». ',
    'publishResume.taglineSeg':
      'Описание в одну строку: «{tagline}» (добавь его в сведения о публикации). ',
  },
  id: {
    'publishResume.instruction':
      'Tolong terbitkan gim mini ini secara resmi dan kirimkan tautan untuk memainkannya.',
    'publishResume.titleSeg': 'Gunakan "{title}" sebagai judul rilis. ',
    'publishResume.taglineSeg':
      'Gunakan "{tagline}" sebagai perkenalan satu baris (sertakan dalam info rilis). ',
  },
  tr: {
    'publishResume.instruction':
      'Lütfen bu mini oyunu resmî olarak yayımla ve bana oynanabilir bağlantıyı gönder.',
    'publishResume.titleSeg': 'Yayın başlığı olarak "{title}" kullan. ',
    'publishResume.taglineSeg':
      'Tek satırlık tanıtım olarak "{tagline}" kullan (yayın bilgilerine ekle). ',
  },
  vi: {
    'publishResume.instruction':
      'Hãy phát hành chính thức trò chơi mini này và gửi cho tôi liên kết để chơi.',
    'publishResume.titleSeg': 'Dùng "{title}" làm tiêu đề phát hành. ',
    'publishResume.taglineSeg':
      'Dùng "{tagline}" làm lời giới thiệu một dòng (đưa vào thông tin phát hành). ',
  },
} satisfies Record<string, typeof en>;
