/*
 * Passes one fixed article through `HtmlText`, to show how it treats both common and unwanted
 * markup.
 */
import { HtmlText } from '@/media/texts/HtmlText';

/**
 * Both the script and the image's error handler would set the document title to "changed", so a
 * title with that word shows that one of them ran.
 */
const ARTICLE = `
<h2>算力流转说明</h2>
<p>流转需要<strong>双方确认</strong>，到账后可在<a href="https://varnel.example/records">流转记录</a>中查看。<em>请勿</em>把支付密码告诉他人。</p>
<ul><li>单笔不超过 10,000 QEL</li><li>每日 09:00 至 21:00 办理</li></ul>
<p>本月手续费 <span style="font-size: 28px">0%</span>，下月恢复为 1%。</p>
<blockquote>平台工作人员不会向您索取验证码。</blockquote>
<ol><li>选择联系人</li><li>填写数量</li></ol>
<style>p { color: red }</style><iframe src="https://varnel.example">frame</iframe><form><input value="code"></form><script>document.title = 'changed'</script><img src="" onerror="document.title = 'changed'">
<p style="color: #FF6A67">Fees &amp; limits may change.</p>`;

/** HTML as sent by the server, with scripts and forms that must not run. */
export function HtmlTexts() {
  return <HtmlText html={ARTICLE} />;
}
