/*
 * Carries the Vietnamese wording for managing the addresses of published games: the list with its
 * totals, taking an address down and bringing it back, copying it, and returning to an earlier
 * release. The texts state one consistent model. An address stays with its owner for good, while
 * slots are limited: paused and never-published addresses still hold one, and taking an address
 * down frees it. Failure texts are split by what the user can do next, such as signing in again,
 * retrying, or freeing a slot first.
 */
import type { Texts } from '../texts';

/**
 * Example of the slot rule: with 3 running, 1 paused, 1 never published and 2 taken down, the
 * total is 7 addresses but 5 slots are used. At a quota of 5, bringing one back gets the
 * quota-full text until another is taken down. Several counter labels begin with a space and the
 * date labels end with one, because a value is joined on that side; trimming them glues the words
 * together. The copy-failure texts say the address or release id is already selected, so that
 * selection must exist before they are shown. Keys are flat: "mySlugs.empty" and
 * "mySlugs.empty.title" are separate strings, not a nested object.
 */
export const mySlugs: Texts = {
  'mySlugs.loading': 'Đang tải các địa chỉ của bạn…',
  'mySlugs.empty.title': 'Bạn chưa đăng game nào',
  'mySlugs.empty': 'Đăng một game và địa chỉ của game sẽ hiện ở đây, mãi mãi là của bạn',
  'mySlugs.unavailable':
    'Không tải được các địa chỉ của bạn. Không có địa chỉ nào bị mất; hãy thử lại.',
  'mySlugs.retry': 'Thử lại',
  'mySlugs.unauthenticated':
    'Phiên đăng nhập đã hết hạn. Hãy đăng nhập lại để xem các địa chỉ của bạn.',
  'mySlugs.signIn': 'Đăng nhập lại',
  'mySlugs.hint': 'Địa chỉ bạn đã lấy sẽ mãi là của bạn và không bao giờ được cấp cho người khác',
  'mySlugs.hint.slot':
    'Địa chỉ tạm dừng vẫn chiếm suất. Hãy rút xuống để lấy lại suất; địa chỉ vẫn là của bạn.',
  'mySlugs.stat.serving': ' đang hoạt động',
  'mySlugs.stat.frozen': ' tạm dừng, vẫn chiếm suất',
  'mySlugs.stat.retired': ' đã rút xuống, không chiếm suất',
  'mySlugs.stat.total': 'tổng {n} địa chỉ',
  'mySlugs.stat.quota': 'Đã dùng {used}/{quota} suất',
  'mySlugs.stat.neverPublished': ' chưa từng đăng, vẫn chiếm suất',
  'mySlugs.stat.unknown': ' không rõ trạng thái',
  'mySlugs.stat.size': ' đã dùng tổng cộng',
  'mySlugs.stat.sizePartial': ' đã dùng tổng cộng (chưa tính {n} địa chỉ)',
  'mySlugs.tag.showcase': 'Trong phòng trưng bày',
  'mySlugs.tag.template': 'Có thể remix',
  'mySlugs.tag.template.tipWhat':
    'Game này được đăng dưới dạng mẫu nên mã nguồn nằm trong thư viện mẫu. Người khác có thể tạo phiên bản của riêng họ từ phòng trưng bày mẫu.',
  'mySlugs.tag.template.tipHow':
    'Bạn quyết định game có thể remix hay không khi đăng. Để tắt, hãy đăng lại dưới dạng game.',
  'mySlugs.tag.showcase.tip':
    'Có trong phòng trưng bày mẫu công khai, nơi người khác có thể tìm và mở game. Gỡ khỏi đó chỉ xóa thẻ giới thiệu; địa chỉ vẫn hoạt động.',
  'mySlugs.tag.frozen': 'Tạm dừng',
  'mySlugs.tag.retired': 'Đã rút xuống',
  'mySlugs.retire': 'Rút xuống',
  'mySlugs.confirm.title': 'Rút địa chỉ game này xuống?',
  'mySlugs.confirm.body':
    'Địa chỉ sẽ ngừng chạy game, và khách truy cập thấy rằng tác giả đã rút game xuống. Bạn lấy lại suất, dữ liệu lưu và bảng xếp hạng được giữ nguyên, và địa chỉ vẫn là của bạn. Bạn có thể đưa lại lên bất cứ lúc nào.',
  'mySlugs.confirm.cancel': 'Giữ lại',
  'mySlugs.confirm.ok': 'Rút xuống',
  'mySlugs.confirm.working': 'Đang rút xuống…',
  'mySlugs.retiredSection': 'Địa chỉ đã rút xuống',
  'mySlugs.retiredNote':
    'Các địa chỉ này đã ngừng hoạt động, nhưng dữ liệu vẫn được giữ. Hãy đăng vào cùng địa chỉ để đưa lại lên.',
  'mySlugs.retireFailed.unavailable':
    'Không rút được địa chỉ xuống. Chưa có gì thay đổi; bạn có thể thử lại.',
  'mySlugs.retireFailed.notOwned':
    'Địa chỉ này không thuộc tài khoản của bạn hoặc không còn tồn tại. Chưa có gì thay đổi.',
  'mySlugs.restore': 'Đưa lại lên',
  'mySlugs.restoring': 'Đang đưa lại lên…',
  'mySlugs.restoreFailed.unavailable':
    'Không đưa lại được địa chỉ lên. Chưa có gì thay đổi; bạn có thể thử lại.',
  'mySlugs.restoreFailed.quotaFull':
    'Đưa địa chỉ này lại lên sẽ vượt quá số suất của bạn. Hãy rút một địa chỉ khác xuống trước.',
  'mySlugs.claimedAt': 'Lấy ngày ',
  'mySlugs.live.serving': 'Đang hoạt động',
  'mySlugs.live.neverPublished': 'Chưa từng đăng',
  'mySlugs.live.unknown': 'Không rõ trạng thái',
  'mySlugs.size.unknown': 'Không rõ dung lượng',
  'mySlugs.size.capped': 'chưa tính hết',
  'mySlugs.lastDeployed': 'Đăng lần cuối ',
  'mySlugs.sort.label': 'Sắp xếp',
  'mySlugs.sort.lastPublish': 'Lần đăng cuối',
  'mySlugs.sort.claimed': 'Ngày lấy địa chỉ',
  'mySlugs.sort.name': 'Tên',
  'mySlugs.copy': 'Sao chép',
  'mySlugs.copied': 'Đã sao chép',
  'mySlugs.copyFailed': 'Không sao chép được địa chỉ. Địa chỉ đã được chọn sẵn, hãy nhấn Ctrl+C.',
  'mySlugs.copyAria': 'Sao chép địa chỉ của {slug}',
  'mySlugs.urlAria': 'Địa chỉ game',
  'mySlugs.openAria': 'Mở {slug} trong thẻ mới',
  'mySlugs.rel.show': 'Lịch sử phiên bản',
  'mySlugs.rel.hide': 'Ẩn các phiên bản',
  'mySlugs.rel.loading': 'Đang tải các phiên bản…',
  'mySlugs.rel.unavailable':
    'Không tải được lịch sử phiên bản. Không có phiên bản đã đăng nào bị mất; hãy thử lại sau ít phút.',
  'mySlugs.rel.retry': 'Thử lại',
  'mySlugs.rel.unauthenticated':
    'Phiên đăng nhập đã hết hạn. Hãy đăng nhập lại để xem các phiên bản.',
  'mySlugs.rel.notOwned': 'Địa chỉ này không phải của bạn nên bạn không xem được các phiên bản',
  'mySlugs.rel.empty': 'Chưa có gì được đăng tại địa chỉ này',
  'mySlugs.rel.recentNote': 'Chỉ liệt kê các phiên bản mới nhất, tối đa {n}',
  'mySlugs.rel.current': 'Đang hoạt động',
  'mySlugs.rel.deployedUnknown': 'Không rõ thời gian đăng',
  'mySlugs.rel.rollback': 'Quay về bản này',
  'mySlugs.rel.pos.latest': 'Mới nhất',
  'mySlugs.rel.pos.previous': 'Trước đó',
  'mySlugs.rel.pos.older': 'Cũ hơn',
  'mySlugs.rel.copyId': 'Sao chép mã phiên bản đầy đủ',
  'mySlugs.rel.copyFallback':
    'Không sao chép được mã phiên bản. Toàn bộ mã đã được chọn sẵn, hãy nhấn Ctrl+C.',
  'mySlugs.rel.confirm.title': 'Quay về phiên bản này?',
  'mySlugs.rel.confirm.body':
    'Khách truy cập sẽ thấy phiên bản này ngay; dữ liệu lưu và bảng xếp hạng của người chơi không bị ảnh hưởng. Bạn có thể trở lại phiên bản hiện tại bất cứ lúc nào.',
  'mySlugs.rel.confirm.cancel': 'Giữ phiên bản hiện tại',
  'mySlugs.rel.confirm.ok': 'Quay về',
  'mySlugs.rel.confirm.working': 'Đang quay về…',
  'mySlugs.rel.done': 'Đã quay về — phiên bản này hiện đang hoạt động',
  'mySlugs.rel.doneIdempotent': 'Phiên bản này vốn đang hoạt động nên không có gì thay đổi',
  'mySlugs.rel.failed.unavailable':
    'Không quay về được. Phiên bản đang hoạt động không thay đổi; bạn có thể thử lại.',
  'mySlugs.rel.failed.busy':
    'Địa chỉ này đang đăng hoặc đang quay về phiên bản khác. Hãy thử lại khi việc đó hoàn tất.',
  'mySlugs.rel.failed.gone':
    'Phiên bản này không còn nữa vì các phiên bản cũ được tự động xóa. Danh sách đã làm mới; hãy chọn phiên bản khác.',
  'mySlugs.rel.failed.notOwned':
    'Địa chỉ này không phải của bạn nên bạn không thể quay về phiên bản cũ',
  'mySlugs.rel.failed.unauthenticated':
    'Phiên đăng nhập đã hết hạn. Hãy đăng nhập lại trước khi quay về phiên bản khác.',
};
