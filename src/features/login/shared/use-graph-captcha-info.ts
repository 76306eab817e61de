import { useState } from 'react';

/** What a screen keeps for one `GraphCaptcha`, as the server wants it. */
export function useGraphCaptchaInfo() {
  const [refreshKey, setRefreshKey] = useState(0);
  const [imgCaptcha, setImgCaptcha] = useState({ captcha: '', captchaKey: '' });
  return { refreshKey, setRefreshKey, imgCaptcha, setImgCaptcha };
}
