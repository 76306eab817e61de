export const welcome = {
  'modal.warningTitle': 'Tips',
  'modal.title': 'Personal Information Protection Prompt',
  'modal.subtitle': 'Welcome to Varnel!',
  'modal.userAgreement': 'User Agreement',
  'modal.privacyPolicy': 'Privacy Policy',
  'modal.and': 'and',
  'modal.agree': 'Agree',
  'modal.agreeAndContinue': 'Agree and Continue',
  'modal.disagree': 'Disagree',
  'modal.cancelUsage': 'Cancel Usage',
  'modal.text1': 'We will do it through',
  'modal.text2': 'We will use your personal information to provide you with the best experience.',
  'modal.text3': 'By tapping Agree, you agree to the agreements above and the terms below:',
  'modal.text4':
    'To ensure the security of the software and your account, we may collect your device information and IP address.',
  'modal.text5':
    'Uploading or capturing images, videos, or other media requires require your storage, camera, and microphone permissions.',
  'modal.text6': 'We may request location permissions to recommend content that may interest you.',
  'modal.text7':
    'You can modify, delete, and manage your personal information and permissions at any time. We also provide a way to cancel your account.',
  'modal.text8':
    'If you do not agree to the user agreement and privacy policy, we cannot provide you with the service.',
  'modal.text9':
    'You must agree to the above agreement and the following terms before using Varnel.',
  'modal.text10':
    'We will strictly follow the relevant laws and regulations to protect your personal privacy and information security.',
} as const;
