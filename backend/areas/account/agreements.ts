/**
 * Builds the agreement texts as finished HTML while the module loads and keeps them by position.
 * The title goes into a centred heading and each point into a paragraph of its own, both inserted
 * as they are, so the strong tags and line breaks inside a point take effect. A position without a
 * text has no entry, so a reader needs a fallback, as the agreement handler has with its empty
 * string.
 */
const page = (title: string, points: string[]) =>
  `<h3 style="text-align:center">${title}</h3>${points.map((point) => `<p>${point}</p>`).join('')}`

/** Agreement texts by position. */
export const agreements: Record<string, string> = {
  1: page('项目申报说明', [
    '<strong>一、申报对象</strong><br>在澄溪市登记注册的农业企业、农民专业合作社、家庭农场和种植大户。',
    '<strong>二、申报内容</strong><br>紫茎禾芷标准化基地建设、冷链设施提升、农业机械购置、绿色防控示范。',
    '<strong>三、申报材料</strong><br>项目申报书、主体资格证明、土地流转合同、投资预算表。',
    '<strong>四、申报时间</strong><br>每年3月1日至4月30日，过期不予受理。',
  ]),
  20: page('用户协议', [
    '欢迎使用紫茎禾芷产业服务平台。使用前请仔细阅读本协议，登录即表示您同意以下内容。',
    '<strong>一、账号</strong><br>您以本人手机号登录，并对账号下的一切操作负责，请勿将验证码告诉他人。',
    '<strong>二、信息发布</strong><br>您发布的供求、招聘、租赁等信息应当真实、合法，平台有权下架虚假信息。',
    '<strong>三、生产记录</strong><br>溯源记录一经上链不可更改，请在提交前仔细核对。',
    '<strong>四、服务变更</strong><br>平台可能调整服务内容，并会提前在首页公告。',
  ]),
  30: page('隐私政策', [
    '我们只收集提供服务所必需的信息，包括手机号、位置和您主动填写的生产资料。',
    '<strong>位置信息</strong><br>用于显示附近服务和天气，您可以随时在手机设置中关闭。',
    '<strong>照片与相机</strong><br>仅在您拍照上传或扫码时使用。',
    '<strong>信息保护</strong><br>您的身份证号、联系方式均加密保存，未经同意不会提供给第三方。',
  ]),
  40: page('账号注销须知', [
    '提交注销申请后，账号将进入7天等待期，期间不可登录，您可以随时撤回申请。',
    '等待期结束后，账号信息、收藏、订阅和发布内容将被删除且<strong style="color:#e43d33">无法恢复</strong>。',
    '注销前请确认没有未完成的服务、贷款申请和溯源码申请。',
  ]),
}
