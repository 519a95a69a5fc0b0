import './styles.css'
import { launchPage } from '@/home/launch/page'
import { startApp } from './start'
import './end.css'

void startApp(launchPage, async () => (await import('./pages')).pages)
