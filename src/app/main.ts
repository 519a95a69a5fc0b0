import './styles.css'
import { launchPage } from '@/home/launch/page'
import { startApp } from './start'

void startApp(launchPage, async () => (await import('./pages')).pages)
