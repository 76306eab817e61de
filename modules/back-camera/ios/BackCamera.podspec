Pod::Spec.new do |s|
  s.name = 'BackCamera'
  s.version = '1.0.0'
  s.summary = 'Properties of the back camera'
  s.license = 'None'
  s.author = 'Varnel'
  s.homepage = 'https://varnel.example'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true
  s.source_files = '**/*.swift'
  s.frameworks = 'AVFoundation'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
  s.dependency 'ExpoModulesCore'
end
